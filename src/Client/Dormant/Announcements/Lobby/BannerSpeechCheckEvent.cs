using Host;
using QelMessenger;

namespace QelNotify.Lobby;

/// <summary>Banners inside this area may speak.</summary>
public class BannerSpeechCheckEvent : Messenger<BannerSpeechCheckEvent>
{
    public UIRect? rect;

    protected override void OnReset() => rect = null;
}
