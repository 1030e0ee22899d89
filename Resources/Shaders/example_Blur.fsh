// Blurred where the second picture covers it.
precision mediump float;
varying vec4 v_fragmentColor;
varying vec2 v_texCoord;
uniform sampler2D u_texture;
uniform sampler2D u_mask;
uniform vec2 blurSize;

void main()
{
    vec4 sharp = texture2D(u_texture, v_texCoord), soft = vec4(0.0);
    for (float x = -1.0; x <= 1.0; x += 1.0)
        for (float y = -1.0; y <= 1.0; y += 1.0) soft += texture2D(u_texture, v_texCoord + vec2(x, y) * blurSize) / 9.0;
    gl_FragColor = mix(sharp, soft, texture2D(u_mask, v_texCoord).a) * v_fragmentColor;
}
