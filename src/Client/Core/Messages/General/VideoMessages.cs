/*
 * Carries requests about videos from whoever wants one to the handlers that act on them: load
 * ahead, play, skip, and whether skipping and repeating are allowed. A sender fills the fields of
 * a message and then broadcasts it; the skip request has a sender of its own, as it has nothing to
 * fill in.
 */
using Host;
using QelMessenger;

namespace QelNotify;

/// <summary>Loads a video so that it can start at once.</summary>
public class VideoLoad : Messenger<VideoLoad>
{
    public string videoName = "";
    public Action? callBack;
    public SceneObject? videoScreen;
    public bool loop;
    public bool fromResources;
    public int sortingOrder = 5000;

    /// <summary>
    /// The defaults stand twice, at the fields and in OnReset, and have to be changed together.
    /// Clearing callBack and videoScreen also lets go of the objects the last sender passed.
    /// </summary>
    protected override void OnReset()
    {
        videoName = "";
        callBack = null;
        videoScreen = null;
        loop = fromResources = false;
        sortingOrder = 5000;
    }
}

public class VideoPlay : Messenger<VideoPlay>
{
    public string assetPath = "video/";
    public string videoName = "";
    public Action<bool>? callBack;
    public SceneObject? videoScreen;
    public bool loop;
    public bool fromResources;
    public int sortingOrder = 5000;
    public bool isForcePlay = true;
    public Action? playCallback;
    public bool isUseRawImage;

    protected override void OnReset()
    {
        assetPath = "video/";
        videoName = "";
        callBack = null;
        videoScreen = null;
        loop = fromResources = false;
        sortingOrder = 5000;
        isForcePlay = true;
        playCallback = null;
        isUseRawImage = false;
    }
}

public class VideoSkip : Messenger<VideoSkip>
{
    public static void DoVideoSkip() => TempInstance.BroadCast();
}

/// <summary>Whether the player may skip the running video, and whether it repeats.</summary>
public class VideoSkippable : Messenger<VideoSkippable>
{
    public bool isSkippable = true;
    public bool isLoop;

    protected override void OnReset()
    {
        isSkippable = true;
        isLoop = false;
    }
}
