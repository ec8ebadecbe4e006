using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class HeroInfo : PendingView
{
    /// <summary>Whom the view shows, and which of the hero's gears; -1 for none.</summary>
    public class HeroInfoProperty(long heroId, long equipSerial)
    {
        public long heroId_ = heroId;
        public long equipSerial_ = equipSerial;
    }

    public HeroInfo(ViewSystem viewSystem) : base(viewSystem, eMainViewType.HeroInfoView)
    {
        renderType = ZoneType.Hero;
        fadeType = ScreenFadeUpdator.FadeType.PushRight;
        dontDestroyOnExit = true;
    }
}
