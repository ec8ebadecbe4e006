/*
 * Reports cameras being switched on or off, screen fades, and the start and end of event scenes.
 * OnEnableCamera and OnDisableCamera both pass through Tell, which writes the kind and the camera
 * before it broadcasts.
 */
using Host;
using QelMessenger;

namespace QelNotify;

/// <summary>The ear of the player follows the cameras.</summary>
public class CameraNotify : Messenger<CameraNotify>
{
    public enum eNotify { None, EnableCamera, DisableCamera }

    public eNotify notify_;
    public Camera? notiCamera_;

    public eNotify Notify => notify_;
    public Camera? NotiCamera => notiCamera_;

    public static void OnEnableCamera(Camera camera) => Tell(eNotify.EnableCamera, camera);
    public static void OnDisableCamera(Camera camera) => Tell(eNotify.DisableCamera, camera);

    private static void Tell(eNotify notify, Camera camera)
    {
        TempInstance.notify_ = notify;
        TempInstance.notiCamera_ = camera;
        TempInstance.BroadCast();
    }

    protected override void OnReset()
    {
        // Lets go of the camera, so that a reset message does not keep a reference to it.
        notiCamera_ = null;
        notify_ = eNotify.None;
    }
}

/// <summary>Covers or uncovers the screen.</summary>
public class FadeInOut : Messenger<FadeInOut>
{
    public float time;
    public bool fadeIn;
    public Color color;

    protected override void OnReset()
    {
        // A reset fade has time 1, black and fadeIn false, so a sender that wants anything else
        // writes it before the broadcast.
        time = 1;
        fadeIn = false;
        color = Color.Black;
    }
}

public class EventSceneActionStart : Messenger<EventSceneActionStart>;
public class EventSceneActionEnd : Messenger<EventSceneActionEnd>;
