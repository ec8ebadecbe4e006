using Host;

/// <summary>The game's own class on the phone's side, which hands notices to the system.</summary>
public interface IAndroidNotices
{
    void SetNotification(
        int id,
        long delayMilliseconds,
        string title,
        string message,
        string ticker,
        int sound,
        string soundName,
        int vibrate,
        int lights,
        string largeIcon,
        string smallIcon,
        int color,
        string bundleIdentifier,
        string channel,
        IReadOnlyList<AndroidLocalPush.Action>? actions
    );

    void CancelPendingNotification(int id);
    void CancelPendingNotification();
}

/// <summary>Notices as phones with Android show them.</summary>
public class AndroidLocalPush(IAndroidNotices phone, string bundleIdentifier) : FirebasePush.iLocalPush
{
    private const string Channel = "QelPersonal", SmallIcon = "push_icon";

    private static readonly Color white = Color.White;

    /// <summary>A button on a notice, and who in the game hears of it.</summary>
    public sealed record Action(string Identifier, string Title, Component? Handler = null)
    {
        public string Icon { get; init; } = "";
        public bool Foreground { get; init; } = true;
        public string GameObject => Handler == null ? "" : Handler.Name;
        public string HandlerMethod => Handler == null ? "" : "OnAction";
    }

    public int Push(int id, int days, int hours, int minutes, int seconds, string message) =>
        SendNotification(id, (long)new TimeSpan(days, hours, minutes, seconds).TotalMilliseconds, "", message, white, "", "");

    public int SendNotification(
        int id,
        long delayMs,
        string title,
        string message,
        Color color,
        string bigIcon,
        string soundName,
        params Action[] actions
    )
    {
        phone.SetNotification(
            id,
            delayMs,
            title,
            message,
            message,
            1,
            soundName,
            1,
            1,
            bigIcon,
            SmallIcon,
            ToInt(color),
            bundleIdentifier,
            Channel,
            actions.Length == 0 ? null : actions
        );
        return id;
    }

    public void Cancel(int id) => phone.CancelPendingNotification(id);
    public void CancelAll() => phone.CancelPendingNotification();
    public void ClearBadge() { }

    private static int ToInt(Color color) => Color.Byte(color.R) << 16 | Color.Byte(color.G) << 8 | Color.Byte(color.B);
}
