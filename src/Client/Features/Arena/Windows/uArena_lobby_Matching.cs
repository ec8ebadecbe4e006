using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Kit;
using Hero = Qel.Objects.Hero;

/// <summary>Both teams face to face, before a match and before each of its rounds.</summary>
[Template("uis/kor/lobby/lobby_arenamatching")]
public partial class uArena_lobby_Matching : UIBase, ILook
{
    private const float AutoTime = 3;

    [Ui] private ArenaMatchingSide my_, enemy_;

    private uUserBaseInfo.eInfoType? prevFlag_;

    public uArena_lobby_Matching() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() =>
        Popup(
            PopupSize.Full,
            Title("title"),
            null,
            Row(Widget(out my_).Grow(), Title("uPVPBattleVersus.versus").Width(56), Widget(out enemy_).Grow())
        );

    public override void OnShowUI()
    {
        base.OnShowUI();
        var bar = UIManager.GetUI<uUserBaseInfo>(eUIType.lobby_Userinfo);
        prevFlag_ = bar != null ? bar.ShowFlag : null;
        uUserBaseInfo.Change(uUserBaseInfo.eInfoType.None);
    }

    public override void OnHideUI()
    {
        if (prevFlag_ is { } shown) uUserBaseInfo.Change(shown);
        base.OnHideUI();
    }

    /// <summary>The match has begun, and Esc doesn't lead out of it.</summary>
    public override eUIBackProcess OnProcessBackButton() => eUIBackProcess.done;

    public void Init(bool playSound, Action? onAutoCallback)
    {
        var (arena, me) = (Arena.instance, Qel.Logics.User.instance.Profile);
        my_.SetPlayer(me.Nickname, me.Level, arena.Score, arena.Ranking);
        my_.SetRounds(
            Arena.Team.My,
            deck => arena.MyArenaTeam.GetParty((byte)deck)!.HeroList().ConvertAll(Qel.Logics.Hero.instance.GetHero)
        );
        if (arena.GetEnemyPlayer() is { } enemy)
        {
            enemy_.SetPlayer(enemy.NickName, enemy.Level, enemy.Score, enemy.Ranking);
            enemy_.SetRounds(Arena.Team.Enemy, deck => enemy.GetHeroes(deck) ?? []);
        }
        if (onAutoCallback is not null) StartTask(CoAutoCallback(AutoTime, onAutoCallback));
        if (playSound) QelUISoundPlayer.LoadAndPlaySound(eUISound.PVP_Matching_Success);
    }

    private static IEnumerator CoAutoCallback(float remainTime, Action onAutoCallback)
    {
        for (; remainTime >= 0; remainTime -= QelTime.DeltaTime) yield return null;
        onAutoCallback();
    }
}

/// <summary>One player with his decks, of which only that of the coming round is lit.</summary>
public class ArenaMatchingSide : QelUIScenelet, ILook
{
    [Ui] private QelText level_, name_, score_;
    [Ui] private Image tierImage_;
    [Ui] private List<QelText> rounds_;
    [Ui] private List<PartyLine> heroes_;

    Box ILook.Look()
    {
        var marks = Several(out rounds_, Arena.MaxRoundCount, (out mark, _) => Label(out mark).Center());
        return Panel([
            Row(Picture(out tierImage_, "cup", 84), Column(Heading(out name_), Note(out level_)).Tight().Left().Grow(), Value(out score_)),
            .. Several(
                out heroes_,
                Arena.MaxRoundCount,
                (out line, round) => Column(marks[round], Row(PartyLine.Look(out line, 84)).Center()).Flush().On("card").Pad(8)
            )]);
    }

    public void SetPlayer(string name, int level, long score, int rank)
    {
        (name_.text, level_.text) = (name.AsPlain(), DuelTexts.Level(level));
        ShowRankingImage(score, rank);
    }

    public void SetRounds(Arena.Team side, Func<int, List<Hero?>> deck)
    {
        var winners = Arena.instance.PlayersWinList;
        int current = Math.Max(0, winners.IndexOf(Arena.Team.None));
        foreach (var (round, winner) in winners.Index())
        {
            heroes_[round].Show(deck(round));
            heroes_[round].SetEnable(round == current);
            rounds_[round].text = winner == Arena.Team.None ? ResultTexts.Format(Texts.Round, round + 1)
                : winner == side ? $"<color=#CBE4FF>{ResultTexts.VictoryText.zorSystemString()}</color>"
                : $"<color=#FC474F>{ResultTexts.DefeatText.zorSystemString()}</color>";
        }
    }

    private void ShowRankingImage(long score, int rank)
    {
        score_.text = ResultTexts.Points(score);
        var grade = ContentHelper.GetPVPPrizeTable(PvPContentsType.GrandArena, score, rank);
        if (grade is null) QelDebug.LogError($"PvPPrizeTable is null! [ pvpPoint :  {score} ]");
        tierImage_.ShowEmblem(QelIcon, grade);
    }
}
