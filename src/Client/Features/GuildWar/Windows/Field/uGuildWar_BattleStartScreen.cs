using System.Collections;
using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>For a moment, the two guilds that have been matched: each comes from its side, and their swords meet in the middle.</summary>
[Template("uis/kor/lobby/lobby_guidlwarbattlestart"), Window(eUIType.lobby_guidlWarBattleStart)]
public partial class uGuildWar_BattleStartScreen : UIBase, ILook
{
    private const float Length = 3;

    [Ui] private List<uGuildWar_BattleStartScraeenInfos> infos_;
    [Ui] private SceneObject matchFX_;

    public uGuildWar_BattleStartScreen() => layer_ = eUILayer.layer_popup;

    Box ILook.Look()
    {
        var sides = Several(out infos_, 2);
        return Place(sides[0].Whole(), sides[1].Whole(), FaceOff.Swords().As(out matchFX_).Hidden(), FaceOff.Heading())
            .InArena("meadow_ramparts");
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        Init();
    }

    public void Init()
    {
        if (!GuildWar.IsWarTime || !GuildWar.IsMatched)
        {
            DoActivate(false);
            return;
        }
        infos_[0].Init(true);
        infos_[1].Init(false);
        StartTask(StartAnim());
    }

    public void OnClose() => UIManager.CloseUI(this);

    private IEnumerator StartAnim()
    {
        QelUISoundPlayer.PlaySound(eUISound.GuildWar_Matching_Success, false);
        for (var coming = FaceOff.Meet(infos_[0].SceneObject, infos_[1].SceneObject, matchFX_); coming.MoveNext();) yield return null;
        yield return new WaitSeconds(Length - FaceOff.Coming);
        var field = UIManager.GetUI(eUIType.lobby_guildWarBattleField);
        if (field != null && field.IsOpen) OnClose();
        else if (Qel.Scene.SceneManager.instance != null)
        {
            Dungeon.instance.InitDungeonType();
            WarWindows.Go(eMainViewType.LobbyCompetitionView);
        }
    }
}

/// <summary>One of the two: its banner and its strongest members, the first before the others, on a ground in its colour.</summary>
public class uGuildWar_BattleStartScraeenInfos : QelUIScenelet, ILook
{
    private const float Banner = 132;

    /// <summary>Where the fighters stand, counted outwards from the middle of the screen, and how large; those behind first. All carry
    /// their weapons on the outer side, where nobody behind them has his face.</summary>
    private static readonly (float Out, float Size)[] places = [(186, 0.68f), (316, 0.77f), (472, 0.96f)];

    [Ui] private QelText name_, lv_, rank_, score_;
    [Ui] private Transform emblemTrans_, words_;
    [Ui] private FaceOffGround ground_;
    [Ui] private List<FaceOffFighter> fighters_;
    private uGuildEmblem? emblem_;

    Box ILook.Look()
    {
        var fighters = Several(out fighters_, places.Length);
        return Place([Widget(out ground_), .. fighters, Place(out emblemTrans_), Words()]);
    }

    private Box Words() =>
        Column(Title(out name_).Sized(38f).Edged(), Row(
            Value(out lv_).Edged(),
            Value(out rank_).Edged(),
            Row(Picture("cup", 26), Value(out score_).Edged()).Tight().Hug()
        ).Loose().Center()).Tight().As(out words_);

    public void Init(bool isAlly)
    {
        var guild = isAlly ? Guild.instance.MyGuildRecord ?? new() : GuildWar.OpponentGuildInfo;
        (name_.text, lv_.text, score_.text) = (guild.Name.AsPlain(), DuelTexts.Level(guild.Level), "0");
        rank_.text = WarTexts.Rank(isAlly ? GuildWar.instance.MyGuildRank : GuildWar.OpponentGuildRank);
        var emblem = uGuildEmblem.Show(ref emblem_, emblemTrans_, guild.Image);
        int side = isAlly ? -1 : 1;
        ground_.Show(side, uGuildEmblem.ColorOf(emblem.GuildImage.BackGroundColor));
        emblemTrans_.SceneObject.Rect.Hold(Alignment.MiddleCenter, side * 400 - 170, -288, Banner, Banner);
        words_.SceneObject.Rect.Hold(Alignment.MiddleCenter, side * 400 + 60, -296, 340, 90);
        Gather(side, GuildWar.MembersOf(isAlly));
    }

    private void Gather(int side, List<GuildWar.MemberInfo> members)
    {
        int[] faces = [.. members.Select(static member => member.image).Distinct().Take(places.Length)];
        foreach (var (i, (outwards, size)) in places.Index())
        {
            int rank = places.Length - 1 - i;
            fighters_[i].Enter(side, outwards, size);
            fighters_[i].Show(rank < faces.Length ? faces[rank] : null, waits: true);
        }
    }
}
