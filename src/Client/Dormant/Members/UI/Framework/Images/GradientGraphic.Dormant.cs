/*
 * Tells whether the graphic is an Image; null gives false.
 */
using Host;

public partial class GradientGraphic
{
    public bool IsImage => Graphic is Image;
}
