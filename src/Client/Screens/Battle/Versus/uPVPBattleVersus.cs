using System.Collections;
using BattleObjectEvent;
using Host;
using Qel.Logics;
using Qel.Shared;
using static Host.Alignment;
using static HudLooks;

/// <summary>Lies over a duel: who fights, how both sides stand, the time, and the words that start the fight.</summary>
[Template("uis/kor/battle/pvp_battle"), Window(eUIType.battle_PVPVersus)]
public partial class uPVPBattleVersus : UIBase, ILook
{
    private const float ReadyTime = 1.5f, StartTime = 1;

    [Set] private uPVPBattleStageTimer battleTimer_ = null!;
    [Set] private VersusSide player_ = null!, enemy_ = null!;
    [Set] private SceneObject readyBg_ = null!, ready_ = null!, start_ = null!;
    [Set] private QelText round_ = null!;

    public uPVPBattleVersus() => layer_ = eUILayer.layer1;

    private static bool InMaze => BattleContents.Current == DungeonType.Maze;

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<QelNotify.BattleStatisticInfo>(OnStatisticInfo);
        Listen<QelNotify.Battle.BattleEvent>(OnHPEvent);
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        base.OnHideUI();
    }

    public void Init()
    {
        battleTimer_.Init();
        player_.Clear();
        enemy_.Clear();
        InitContests();
        foreach (var banner in (ReadOnlySpan<SceneObject>)[readyBg_, ready_, start_, round_.SceneObject]) banner.SetActive(false);
    }

    public void AddPlayer(long id, string nickName, bool ally)
    {
        if (player_.UserId == id || enemy_.UserId == id) return;
        var side = ally ? player_ : enemy_;
        side.ShowAllegiance(ally);
        switch (BattleContents.Current)
        {
            case DungeonType.PVP or DungeonType.Friendly or DungeonType.Maze: AddDuelist(side, id, nickName, ally); break;
            case DungeonType.GrandArena: AddGladiator(side, id, nickName, ally); break;
            case DungeonType.Competition or DungeonType.DeathMatch: AddContestant(side, id, nickName); break;
            case DungeonType.GuildWar: AddWarrior(side, id, nickName); break;
        }
    }

    public void SetWinCount()
    {
        player_.SetWins(Arena.instance.GetWinCount(true));
        enemy_.SetWins(Arena.instance.GetWinCount(false));
    }

    /// <param name="round">From 0; -1 takes the banner away.</param>
    public void SetRound(int round)
    {
        if (!round_.ShowIf(round >= 0)) return;
        round_.text = ResultTexts.Format(Texts.Round, round + 1);
        StartTask(Swell(round_.SceneObject, StartTime));
    }

    public void AddHero(bool isMyHero, long heroID, float hp, float maxHp) => (isMyHero ? player_ : enemy_).SetHealth(heroID, hp, maxHp);

    public void SetProgressBar(long heroId, float hp, float maxHp)
    {
        if (SideOf(heroId) is { } side) side.SetHealth(heroId, hp, maxHp);
        else otherBattles_.ForEach(entry => entry.SetProgressBar(heroId, hp, maxHp));
    }

    public void PlayReadyAni(Action? complete)
    {
        ShowWait(false);
        StartTask(CoPlayAni(ready_, ReadyTime, complete));
    }

    public void PlayStartAni(Action? complete) => StartTask(CoPlayAni(start_, StartTime, complete));

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all);
        var top = Plate(all, "top_", "glass").At(UpperCenter, 4, 12, 552, 116).SceneObject;
        (player_, enemy_) = (VersusSide.Design(top, onLeft: true), VersusSide.Design(top, onLeft: false));
        Words(top, "versus", 34, Theme.Gold, caption: "uPVPBattleVersus.versus").At(UpperCenter, 0, 4, 72, 42);
        var time = Words(top, "timerText_", 28).At(UpperCenter, 0, 44, 76, 34);
        battleTimer_ = time.SceneObject.AddComponent<uPVPBattleStageTimer>();
        battleTimer_.timerText = time;
        readyBg_ = Ribbon(all, nameof(readyBg_), Night, Theme.Gold).At(MiddleCenter, 0, 0, 900, 112).SceneObject.Hidden();
        ready_ = Words(readyBg_, nameof(ready_), 64, caption: "uPVPBattleVersus.ready").SceneObject.Hidden();
        start_ = Words(readyBg_, nameof(start_), 72, Theme.Gold, caption: "uPVPBattleVersus.start").SceneObject.Hidden();
        round_ = Words(all, nameof(round_), 48).At(MiddleCenter, 0, 100, 600, 64);
        round_.SceneObject.Hidden();
        DesignContests(all, top);
        return look;
    }

    private static void AddDuelist(VersusSide side, long id, string nickName, bool ally)
    {
        var (me, other) = (Qel.Logics.User.instance.Profile, OccupyPvP.instance.GetSelectedPlayer());
        var (image, level, rank) =
            ally || other is null
                ? (me.Image, me.Level, OccupyPvP.instance.PvPRank)
                : (FaceOf(other, me.Image), other.Level, other.Ranking);
        side.SetPlayer(
            id,
            nickName,
            image,
            level,
            InMaze ? null : $"{DuelTexts.RankText.zorSystemString()} {DuelTexts.Ordinal(rank)}",
            null
        );
    }

    // Nobody fights his own picture: then the strongest of the opponent's other heroes stands for him.
    private static int FaceOf(Qel.Objects.PvPPlayer player, int taken) =>
        player.Image != taken
            ? player.Image
            : player.Heroes.OfType<Qel.Objects.Hero>()
                .Where(hero => hero.SkinTable is { } skin && skin.Index != taken)
                .MaxBy(static hero => hero.GetBattlePoint())
                ?.SkinTable?.Index ?? player.Image;

    private static void AddGladiator(VersusSide side, long id, string nickName, bool ally)
    {
        var (me, arena, other) = (Qel.Logics.User.instance.Profile, Arena.instance, Arena.instance.GetEnemyPlayer());
        var (image, level, score, rank) =
            ally || other is null
                ? (me.Image, me.Level, arena.Score, arena.Ranking)
                : (other.Image, other.Level, other.Score, other.Ranking);
        side.SetPlayer(id, nickName, image, level, $"{Texts.Score.zorSystemString()} {Utill.GetNumericString(score)}",
            PrizeRules.Of(PvPContentsType.GrandArena, score, rank));
    }

    private static void AddWarrior(VersusSide side, long id, string nickName)
    {
        if (GuildWar.FindMember(id == Qel.Logics.User.MyId, id) is { } member)
            side.SetPlayer(id, nickName, member.image, member.level, WarTexts.Title(member), null);
        else
            QelDebug.LogError($"Cannot find user's guildwar info. (UserID: {id})");
    }

    private VersusSide? SideOf(long heroId) => player_.Has(heroId) ? player_ : enemy_.Has(heroId) ? enemy_ : null;

    private void OnHPEvent(QelNotify.Battle.BattleEvent message)
    {
        var (unit, hp) = message.battleEvent switch
        {
            OnDeadEvent { isDoneDead: true } dead => (dead.actor, 0),
            OnHealEvent healed => (healed.actor, healed.afterHP),
            OnDamageEvent hurt => (hurt.actor, hurt.afterHP),
            _ => (null, 0),
        };
        if (unit != null) SetProgressBar(unit.HeroId, hp, unit.MaxHP);
    }

    private void OnStatisticInfo(QelNotify.BattleStatisticInfo figure)
    {
        if (figure.statisticType == BattleStatistic.Type.GivenDamage && !InMaze && SideOf(figure.actor) is { } side)
            side.AddDamage(figure.value);
    }

    private static IEnumerator Swell(SceneObject word, float time) =>
        During(time, t => word.Transform.LocalScale = new(1.25f + 0.25f * MathF.Pow(2 * time * (1 - t) - 1, 5)));

    private IEnumerator CoPlayAni(SceneObject word, float time, Action? complete)
    {
        if (!InMaze)
        {
            readyBg_.SetActive(true);
            word.SetActive(true);
            yield return Swell(word, time);
            word.SetActive(false);
            readyBg_.SetActive(false);
        }
        complete?.Invoke();
    }
}
