/*
 * Lets other code reach the badge's object, which may be null.
 */
using Host;

public partial class uNotification
{
    public SceneObject? newObj => new_;
}
