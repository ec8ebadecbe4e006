using System.Numerics;
using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>Lies over a castle of the map and takes its clicks. During the battle it shows what is left of the castle's insignia.</summary>
[Template("uis/kor/lobby/guildwarspot")]
public class uGuildWarSpot : uTransSpot, ILook
{
    /// <summary>How far the marker's foot lies below its middle.</summary>
    private const float Foot = 82;

    /// <summary>How far above the marker's foot each castle's bar stands.</summary>
    private static readonly float[] yPos = [85, 68, 55, 60, 60];

    [Ui] private uGuildWarSpotHpBar hpBar;
    [Ui] private QelText castleName_;
    [Ui] private Image light_;
    private bool isAlly_ = true;
    private CastleType castleType_;

    Box ILook.Look()
    {
        var spot = new Box("spot").Width(130).Height(110).As(out Image ground).OnClick(OnEnter);
        ground.Color = Color.Clear;
        spot.Over(new Box("light").Size(330).As(out light_).Hidden());
        light_.Sprite = "particle/glow";
        light_.Color = Theme.Gold with { A = 0.6f };
        light_.Additive = 1;
        light_.RaycastTarget = false;
        Widget(out hpBar).Element.Put(spot.Element, new Vector2(0.5f), 110, 26);
        return spot.Over(Tag(Label(out castleName_)), Alignment.LowerCenter, -14);
    }

    public void Init(Transform flag, CastleType castle, bool isAlly)
    {
        (isAlly_, castleType_, SceneObject.Name) = (isAlly, castle, $"{(isAlly ? "our" : "their")}{castle}");
        castleName_.text = GuildWar.CastleName((byte)castle);
        Refresh();
        Init(flag);
    }

    public void Refresh()
    {
        if (!hpBar.ShowIf(GuildWar.IsWarTime)) return;
        ((UIRect)hpBar.Transform).AnchoredPosition = new(0, yPos[(int)castleType_ - 1] - Foot);
        GuildWar.GetSpotStatus(isAlly_, castleType_, out int current, out int total);
        hpBar.Init((int)castleType_, isAlly_, current, total);
    }

    public Transform? Place => spotObjectTransform;

    /// <summary>Light lies on the castle whose panel is open.</summary>
    public bool Choose(CastleType castle, bool isAlly)
    {
        bool isChosen = castle == castleType_ && isAlly == isAlly_;
        light_.SceneObject.SetActive(isChosen);
        castleName_.Color = isChosen ? Theme.Gold : Color.White;
        return isChosen;
    }

    public void OnEnter() => GuildwarFieldSpotEnterEvent.EnterSpot(isAlly_, castleType_);

    protected override void OnLateFrame() => RefreshPosition();
}

public class uGuildWarSpotHpBar : QelUIScenelet, ILook
{
    [Ui] private QelText index_;
    [Ui] private UIProgressbar progressHPBar_;

    Box ILook.Look() => Row(Value(out index_).Edged(), Gauge(out progressHPBar_).Height(18)).Tight();

    public void Init(int index, bool isAlly, int current, int total)
    {
        index_.text = $"{index}";
        progressHPBar_.foreGround_!.Color = isAlly ? WarLooks.Ours : WarLooks.Theirs;
        progressHPBar_.Value = total > 0 ? (float)current / total : 0;
    }
}
