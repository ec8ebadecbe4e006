using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Kit;
using Hero = Qel.Objects.Hero;

/// <summary>Both teams face to face, before a match and before each of its rounds.</summary>
[Template("uis/kor/lobby/lobby_arenamatching"), Window(eUIType.lobby_ArenaMatching)]
public partial class uArena_lobby_Matching : UIBase, ILook
{
    private const float AutoTime = 3;

    [Ui] private ArenaMatchingSide my_, enemy_;
    [Ui] private SceneObject swords_;

    private uUserBaseInfo.eInfoType? prevFlag_;

    public uArena_lobby_Matching() => layer_ = eUILayer.layer_popup;

    Box ILook.Look()
    {
        var look = Place(
            Widget(out my_).Whole(),
            Widget(out enemy_).Whole(),
            FaceOff.Swords(72).As(out swords_),
            FaceOff.Heading()
        ).InArena("meadow_stage");
        my_.Face(-1, FaceOff.Ours);
        enemy_.Face(1, FaceOff.Theirs);
        return look;
    }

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
        StartTask(FaceOff.Meet(my_.SceneObject, enemy_.SceneObject, swords_));
        if (onAutoCallback is not null) StartTask(CoAutoCallback(AutoTime, onAutoCallback));
        if (playSound) QelUISoundPlayer.LoadAndPlaySound(eUISound.PVP_Matching_Success);
    }

    private static IEnumerator CoAutoCallback(float remainTime, Action onAutoCallback)
    {
        for (; remainTime >= 0; remainTime -= QelTime.DeltaTime) yield return null;
        onAutoCallback();
    }
}

/// <summary>One player with his decks, of which that of the coming round stands ready.</summary>
public class ArenaMatchingSide : QelUIScenelet, ILook
{
    /// <summary>Where the heroes stand, counted outwards from the middle of the screen, and how large; the last one is
    /// the first of his deck. Two look out between the three before them.</summary>
    private static readonly (float Out, float Size)[] places = [(486, 0.46f), (322, 0.46f), (566, 0.53f), (404, 0.54f), (232, 0.6f)];

    [Ui] private QelText level_, name_, score_;
    [Ui] private Image tierImage_;
    [Ui] private List<QelText> rounds_;
    [Ui] private List<SceneObject> rings_;
    [Ui] private List<PartyLine> heroes_;
    [Ui] private FaceOffGround ground_;
    [Ui] private List<FaceOffFighter> fighters_;
    [Ui] private Transform player_, decks_;

    Box ILook.Look()
    {
        var marks = Several(out rounds_, Arena.MaxRoundCount, static (out mark, _) => Value(out mark).Width(96).Center());
        var rings = Several(out rings_, Arena.MaxRoundCount, static (out ring, _) =>
            new Box("ring") { FillsWidth = true, FillsHeight = true }.On("selected").As(out ring).Hidden());
        return Place([
            Widget(out ground_),
            .. Several(out fighters_, places.Length),
            Row(
                Picture(out tierImage_, "cup", 72),
                Column(Title(out name_).Sized(34f).Edged(), Row(Value(out level_).Edged(), Value(out score_).Edged()).Loose())
                    .Flush()
                    .Left()
                    .Hug()
            ).Center().As(out player_),
            Column(Several(
                out heroes_,
                Arena.MaxRoundCount,
                (out line, round) =>
                    Row(marks[round], PartyLine.Look(out line, 68)).Center().On("glass").Pad(8, 4).Over(rings[round], inset: -3)
            )).Tight().As(out decks_),
        ]);
    }

    /// <param name="side">-1 for the left one, 1 for the right one.</param>
    public void Face(int side, Color colour)
    {
        ground_.Show(side, colour);
        foreach (var (fighter, (outwards, size)) in fighters_.Zip(places)) fighter.Enter(side, outwards, size);
        player_.SceneObject.Rect.Hold(Alignment.MiddleCenter, side * 400, 290, 440, 80);
        decks_.SceneObject.Rect.Hold(Alignment.MiddleCenter, side * 370, -222, 500, 240);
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
            var heroes = deck(round);
            heroes_[round].Show(heroes);
            heroes_[round].SetEnable(round == current);
            rings_[round].SetActive(round == current);
            if (round == current) Gather([.. heroes.OfType<Hero>()]);
            rounds_[round].text = winner == Arena.Team.None ? ResultTexts.Format(Texts.Round, round + 1)
                : winner == side ? $"<color=#CBE4FF>{ResultTexts.VictoryText.zorSystemString()}</color>"
                : $"<color=#FC474F>{ResultTexts.DefeatText.zorSystemString()}</color>";
        }
    }

    private void Gather(List<Hero> heroes)
    {
        foreach (var (i, fighter) in Enumerable.Reverse(fighters_).Index()) fighter.Show(heroes.ElementAtOrDefault(i)?.Skin, waits: true);
    }

    private void ShowRankingImage(long score, int rank)
    {
        score_.text = ResultTexts.Points(score);
        var grade = ContentHelper.GetPVPPrizeTable(PvPContentsType.GrandArena, score, rank);
        if (grade is null) QelDebug.LogError($"PvPPrizeTable is null! [ pvpPoint :  {score} ]");
        tierImage_.ShowEmblem(QelIcon, grade);
    }
}
