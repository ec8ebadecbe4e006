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

    [Set] private Transform stand_ = null!;

    protected override void Choose(SetShopMainSpineModel wanted)
    {
        if (wanted.townContents != TownContents.Achivement) return;
        modelInfo_.SetInfo(RubySkin, RubyModel);
    }

    protected override void OnFrame()
    {
        // On a wide screen the figure stands further to the side.
        float way = (1 - Screen.Height / (float)Screen.Width) * WidestWay;
        var stage = heroPos_.Parent!;
        stage.LocalPosition = stage.LocalPosition with { X = way };
        stand_.LocalPosition = new(MathF.Max(0, way - UsualWay), 0, 0);
    }
}
