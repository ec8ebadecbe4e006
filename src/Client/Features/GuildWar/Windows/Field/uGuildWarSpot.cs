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
    [Ui] private uGuildWarSpotHpBar hpBar;
    [Ui] private QelText castleName_;
    [Ui] private Image light_;
    [Ui] private SceneObject chosen_;
    private bool isAlly_ = true;
    private CastleType castleType_;

    Box ILook.Look()
    {
        var spot = new Box("spot").Width(130).Height(110).As(out Image ground).OnClick(OnEnter);
        ground.Color = Color.Clear;
        spot.Over(new Box("light").Width(260).Height(150).As(out light_).Hidden(), Alignment.LowerCenter, -10);
        light_.Sprite = "particle/glow";
        light_.Color = Theme.Gold with { A = 0.8f };
        light_.Additive = 1;
        light_.RaycastTarget = false;
        return spot.Over(
            Column(Row(Label(out castleName_)).Center(), Widget(out hpBar))
                .Gap(2)
                .On("tooltip")
                .Pad(12, 6)
                .Hug()
                .Covered(new Box("chosen").On("selected").As(out chosen_).Hidden()),
            Alignment.LowerCenter, -30);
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
        GuildWar.GetSpotStatus(isAlly_, castleType_, out int current, out int total);
        hpBar.Init((int)castleType_, isAlly_, current, total);
    }

    public Transform? Place => spotObjectTransform;

    /// <summary>Light lies on the castle whose panel is open.</summary>
    public bool Choose(CastleType castle, bool isAlly)
    {
        bool isChosen = castle == castleType_ && isAlly == isAlly_;
        light_.SceneObject.SetActive(isChosen);
        chosen_.SetActive(isChosen);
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

    Box ILook.Look() => Row(Label(out index_).Tint(Theme.Muted), Gauge(out progressHPBar_).Height(20).Width(104)).Tight();

    public void Init(int index, bool isAlly, int current, int total)
    {
        index_.text = $"{index}";
        progressHPBar_.foreGround_!.Color = isAlly ? WarLooks.Ours : WarLooks.Theirs;
        progressHPBar_.Value = total > 0 ? (float)current / total : 0;
    }
}
