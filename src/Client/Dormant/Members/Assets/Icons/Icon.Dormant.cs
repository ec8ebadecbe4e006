/*
 * Builds the icon folders for the current and the default language type, and passes the end of a
 * load on to a waiting QelAsync.
 */
namespace Qel;

public partial class Icon
{
    public static string ResourceRootPathLocalized => $"{ResourceUtil.Path.SpriteIconRoot}/{LocalizeType}";
    public static string ResourceRootPathDefault => $"{ResourceUtil.Path.SpriteIconRoot}/{DefaultLocalizeType}";

    public static void OnLoadComplete(QelAsync async)
    {
        // Read out before PushSelf gives the async away.
        var waiting = async.userData as QelAsync;
        async.PushSelf();
        waiting?.Complete(null);
    }
}
