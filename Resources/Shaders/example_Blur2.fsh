// A light that lies in the second picture runs over the first one, again and again.
precision mediump float;
varying vec4 v_fragmentColor;
varying vec2 v_texCoord;
varying vec2 v_maskCoord;
uniform sampler2D u_texture;
uniform sampler2D u_mask;

void main()
{
    vec4 colour = texture2D(u_texture, v_texCoord) * v_fragmentColor;
    colour.rgb += texture2D(u_mask, fract(v_maskCoord)).rgb * colour.a;
    gl_FragColor = min(colour, 1.0);
}
