// Only where the second picture is.
precision mediump float;
varying vec4 v_fragmentColor;
varying vec2 v_texCoord;
uniform sampler2D u_texture;
uniform sampler2D u_mask;

void main()
{
    gl_FragColor = texture2D(u_texture, v_texCoord) * v_fragmentColor * texture2D(u_mask, v_texCoord).a;
}
