/*
 * Copies the position once; the list doesn't follow later movement.
 */
using Host;

public partial class uSimpleDropDownList
{
    public void SetPosition(Transform transform) => dropdown_.Transform.Position = transform.Position;
}
