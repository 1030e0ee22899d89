// blurSize: which shares of its height are seen and hidden. The seen one is below.
precision mediump float;
varying vec4 v_fragmentColor;
varying vec2 v_texCoord;
uniform sampler2D u_texture;
uniform vec2 blurSize;

void main()
{
    float hidden = blurSize.y / max(blurSize.x + blurSize.y, 0.001);
    gl_FragColor = texture2D(u_texture, v_texCoord) * v_fragmentColor * step(hidden, v_texCoord.y);
}
