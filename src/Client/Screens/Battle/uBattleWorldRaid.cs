using System.Collections;
using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify;
using static Host.Alignment;
using static HudLooks;

/// <summary>Over a raid: the damage dealt so far or the guild's goal, and on demand the heroes who have dealt the most.</summary>
[Template("uis/kor/battle/battle_worldraid")]
public partial class uBattleWorldRaid : uFrameBase, ILook
{
    private const int TotalText = 5157, ReachedText = 11504, NotReachedText = 11510, BannerText = 11508;
    private const float BannerTime = 3, FadeTime = 0.2f, Width = 250;

    [Set] private uBattleWorldRaid_DPSInfo dpsInfo_ = null!;
    [Set] private CanvasGroup graphGroup_ = null!;
    [Set] private Button toggle_ = null!;
    [Set] private SceneObject left_ = null!;
    [Set] private UIProgressbar goal_ = null!;
    [Set] private QelText score_ = null!, scoreLabel_ = null!;

    private long thisRoomDmg;
    private bool isGraphOpen_;
    private StepTask? fadeTask_;

    private static GuildRaid Guilds => GuildRaid.instance;

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all);
        left_ = Plate(all, nameof(left_), "glass").At(UpperLeft, 76, 86, 278, 46).SceneObject;
        goal_ = Gauge(left_, nameof(goal_), Theme.Gold).At(LowerLeft, 14, 9, 250, 18);
        scoreLabel_ = Words(left_, nameof(scoreLabel_), 16, at: MiddleLeft).At(MiddleLeft, 14, 0, 130, 30);
        score_ = Words(left_, nameof(score_), 24, Theme.Gold, MiddleRight).At(MiddleRight, 14, 0, 130, 34);
        goal_.Show(false);
        var right = Node(all, "right_").At(UpperRight, 10, 86, Width, 300);
        toggle_ = RoundButton(right, "cup", OnToggle).At(UpperRight, 0, 0, TouchSize, TouchSize);
        dpsInfo_ = Part<uBattleWorldRaid_DPSInfo>(Node(right, nameof(dpsInfo_)).At(UpperRight, 0, 65, Width, 234).Hidden());
        graphGroup_ = dpsInfo_.SceneObject.AddComponent<CanvasGroup>();
        return look;
    }

    public void Init()
    {
        dpsInfo_.Init();
        dpsInfo_.Hide();
        Show();
        (isGraphOpen_, scoreLabel_.text, score_.text) = (false, TotalText.zorSystemString(), "0");
    }

    public void InitGuildRaid()
    {
        Init();
        toggle_.Show(BattleContents.Current == DungeonType.WorldRaid);
        if (BattleContents.Current != DungeonType.Guild_Raid) return;
        // The guild's way to the goal, which every blow fills a little.
        left_.At(UpperLeft, 76, 86, 278, 60);
        scoreLabel_.At(UpperLeft, 14, 6, 250, 24);
        score_.At(LowerLeft, 14, 8, 250, 20);
        (score_.Alignment, score_.Color) = (MiddleCenter, Color.White);
        goal_.Show(true);
        ShowGoal(Guilds.CurrentDamageStack);
    }

    public override void Show()
    {
        if (IsOn) return;
        base.Show();
        Listen<BattleStatisticInfo>(OnStatisticInfo);
    }

    public override void Hide()
    {
        dpsInfo_.Hide();
        ListenNoMore();
        base.Hide();
    }

    public void OnToggle() => OnToggleDPSInfo(!isGraphOpen_);

    public void OnToggleDPSInfo(bool isShow)
    {
        if (isGraphOpen_ = isShow) OnShowDPSInfo();
        else OnHideDPSInfo();
    }

    public void OnShowDPSInfo()
    {
        dpsInfo_.Show();
        FadeGraph(1);
    }

    public void OnHideDPSInfo() => FadeGraph(0);

    private void FadeGraph(float to)
    {
        if (fadeTask_ is not null) StopTask(fadeTask_);
        fadeTask_ = StartTask(Fade());

        IEnumerator Fade()
        {
            yield return During(FadeTime, share => graphGroup_.Alpha = float.Lerp(1 - to, to, share));
            if (to == 0) dpsInfo_.Hide();
        }
    }

    private void OnStatisticInfo(BattleStatisticInfo figure)
    {
        if (figure.statisticType != BattleStatistic.Type.GivenDamage) return;
        if (BattleContents.Current == DungeonType.WorldRaid) OnStaticinfoWorldRaid(figure);
        else if (BattleContents.Current == DungeonType.Guild_Raid) OnStaticGuildRaid(figure);
    }

    private void OnStaticinfoWorldRaid(BattleStatisticInfo figure)
    {
        if (Qel.Logics.Hero.instance.GetHero(figure.actor) is null) return;
        score_.text = Utill.GetNumericString(BattleObjectEventManager.instance!.GetUserStatisticDamage(Qel.Logics.User.MyId));
    }

    private void OnStaticGuildRaid(BattleStatisticInfo figure)
    {
        if (!Qel.Logics.Battle.instance.GetMyTeamInfo().Exists(player => player.HeroIds.Contains(figure.actor))) return;
        thisRoomDmg = Math.Max(thisRoomDmg + figure.value, Guilds.PartyDamage);
        if (!ShowGoal(Guilds.CurrentDamageStack + thisRoomDmg) || Guilds.ReachDestDamage) return;
        Guilds.SetReachDestDamage();
        UIManager.OpenUI<uBossRaid_SimplePopup>(eUIType.battle_BossRaid_SimplePopup, static banner =>
        {
            if (banner != null) banner.ShowSimplepopup(true, BannerText.zorSystemString(), BannerTime);
        });
    }

    /// <returns>Whether the guild has dealt enough.</returns>
    private bool ShowGoal(long damage)
    {
        bool isReached = damage >= Guilds.MaxHP;
        scoreLabel_.text = isReached
            ? $"<color=#7DE040>{ReachedText.zorSystemString()}</color>"
            : $"<color=#FC474F>{NotReachedText.zorSystemString()}</color>";
        goal_.Value = Math.Min(1, (float)damage / Math.Max(1, Guilds.MaxHP));
        score_.text = $"{Utill.GetNumericString(damage)} / {Utill.GetNumericString(Guilds.MaxHP)}";
        return isReached;
    }
}

/// <summary>The five heroes who have dealt the most.</summary>
public class uBattleWorldRaid_DPSInfo : uFrameBase, ILook
{
    private const int Rows = 5, RowHeight = 44;

    [Set] private List<uBattleWorldRaid_DPSSlot> dpsList_ = [];

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all);
        Plate(all, "ground", "glass");
        for (int i = 0; i < Rows; i++)
            dpsList_.Add(Part<uBattleWorldRaid_DPSSlot>(Node(all, "row" + i).At(UpperLeft, 8, 7 + i * RowHeight, 234, RowHeight)));
        return look;
    }

    public void Init()
    {
        foreach (var row in dpsList_) row.Init(null, 0, 0);
    }

    public override void Show()
    {
        if (IsOn) return;
        base.Show();
        Listen<QelNotify.Battle.WorldRaidDPSGraphRefresh>(message => Fill(message.SortList));
        if (BattleObjectEventManager.instance != null)
            Fill(BattleObjectEventManager.instance.GetSortStatitistics(BattleStatistic.Type.GivenDamage, Rows));
    }

    public override void Hide()
    {
        ListenNoMore();
        base.Hide();
    }

    private void Fill(List<BattleStatistic>? best)
    {
        if (best is not [var first, ..]) return;
        for (int i = 0; i < dpsList_.Count; i++) dpsList_[i].Init(best.ElementAtOrDefault(i), first[BattleStatistic.Type.GivenDamage], i);
    }
}

public class uBattleWorldRaid_DPSSlot : uFrameBase, ILook
{
    private const int rankingFormatIndex = 11252;

    [Set] private QelText dmg_ = null!, name_ = null!, ranking_ = null!;
    [Set] private UIProgressbar dmgProgress_ = null!;
    [Set] private Image icon_ = null!;

    private BattleStatistic? battleStatistic_;

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all);
        ranking_ = Words(all, nameof(ranking_), 15, Theme.Gold).At(MiddleLeft, 0, 0, 32, 24);
        icon_ = Icon(all, nameof(icon_)).At(MiddleLeft, 34, 0, 40, 40);
        name_ = Words(all, nameof(name_), 15, at: MiddleLeft).At(UpperLeft, 80, 1, 150, 20);
        dmgProgress_ = Gauge(all, nameof(dmgProgress_), Danger).At(LowerLeft, 82, 5, 146, 15);
        dmg_ = Words(all, nameof(dmg_), 15, at: MiddleRight).At(LowerLeft, 82, 2, 142, 20);
        return look;
    }

    public void Init(BattleStatistic? battleStatistic, long firstGiveDamage, int ranking)
    {
        bool isAnother = battleStatistic != battleStatistic_;
        if ((battleStatistic_ = battleStatistic) is null || Qel.Logics.Hero.instance.GetHero(battleStatistic!.HeroID) is not { } hero)
        {
            Hide();
            return;
        }
        if (!IsOn) Show();
        long damage = battleStatistic[BattleStatistic.Type.GivenDamage];
        (dmg_.text, dmgProgress_.Value) = (Utill.GetNumericString(damage), firstGiveDamage < 1 ? 0 : (float)damage / firstGiveDamage);
        if (!isAnother) return;
        QelIcon?.At(uItemCard.SmallSpriteFolder).Get(UnitSkinTable.GetData(hero.Skin).Icon.ToString(), icon_);
        (name_.text, ranking_.text) = (hero.GetName(), (rankingFormatIndex + ranking).zorSystemString());
    }
}
