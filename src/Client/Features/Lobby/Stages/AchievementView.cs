using Device;
using Host;
using Qel.Shared;
using QelNotify.Lobby;

/// <summary>The place beside the achievements.</summary>
public class AchievementView : FigureView
{
    private const int RubySkin = 812;
    private const string RubyModel = "m_rubyspine_g_01_skin";
    private const float WidestWay = -6, UsualWay = (1 - 1 / DeviceManager.DefaultAspectRatio) * WidestWay;

    protected override void Choose(SetShopMainSpineModel wanted)
    {
        if (wanted.townContents != TownContents.Achivement) return;
        modelInfo_.SetInfo(RubySkin, RubyModel);
        // On a wide screen the figure stands further to the side.
        float way = (1 - Screen.Height / (float)Screen.Width) * WidestWay;
        Shift(heroPos_.Parent!, way);
        Shift(eye_.Transform.Parent!, MathF.Max(0, way - UsualWay));
    }

    private static void Shift(Transform place, float x) => place.LocalPosition = place.LocalPosition with { X = x };
}
