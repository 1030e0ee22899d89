// Soft, with a colour taken away.
precision mediump float;
varying vec4 v_fragmentColor;
varying vec2 v_texCoord;
uniform sampler2D u_texture;
uniform vec2 blurSize;
uniform vec4 substract;

void main()
{
    vec4 sum = texture2D(u_texture, v_texCoord) * 0.2;
    for (float n = 1.0; n <= 4.0; n += 1.0) {
        vec4 beside = texture2D(u_texture, v_texCoord + n * blurSize) + texture2D(u_texture, v_texCoord - n * blurSize);
        sum += beside * (0.16 - (n - 1.0) * 0.04);
    }
    gl_FragColor = max(sum - substract, 0.0) * v_fragmentColor;
}
