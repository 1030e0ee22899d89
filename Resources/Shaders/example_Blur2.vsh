// Hands on the place in the second picture, too.
attribute vec4 a_position;
attribute vec4 a_color;
attribute vec2 a_texCoord;
attribute vec2 b_texCoord;
uniform mat4 u_transform;
varying vec4 v_fragmentColor;
varying vec2 v_texCoord;
varying vec2 v_maskCoord;

void main()
{
    gl_Position = u_transform * a_position;
    v_fragmentColor = a_color;
    v_texCoord = a_texCoord;
    v_maskCoord = b_texCoord;
}
