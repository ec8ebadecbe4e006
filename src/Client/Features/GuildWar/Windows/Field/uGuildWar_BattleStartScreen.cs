using System.Collections;
using System.Numerics;
using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>For a moment, the two guilds that have been matched: each comes from its side, and their swords meet in the middle.</summary>
[Template("uis/kor/lobby/lobby_guidlwarbattlestart")]
public partial class uGuildWar_BattleStartScreen : UIBase, ILook
{
    private const float Length = 3, Coming = 0.45f, Away = 900, Sword = 250;

    [Ui] private List<uGuildWar_BattleStartScraeenInfos> infos_;
    [Ui] private SceneObject matchFX_;

    public uGuildWar_BattleStartScreen() => layer_ = eUILayer.layer_popup;

    Box ILook.Look()
    {
        var sides = Several(out infos_, 2);
        var swords = Place(
            Rays(),
            Picture(out var right, "sword").At(Alignment.MiddleCenter, 0, 50, Sword, Sword),
            Picture(out var left, "sword").At(Alignment.MiddleCenter, 0, 50, Sword, Sword),
            Title("versus").Sized(110f).Edged().At(Alignment.MiddleCenter, 0, -96, 300, 130)
        ).At(Alignment.MiddleCenter, 0, 0, 300, 320).As(out matchFX_).As(out PopIn entrance).Hidden();
        (entrance.from, entrance.time) = (3, 0.4f);
        left.Transform.LocalScale = new(-1, 1, 1);
        return Place(
            sides[0].At(Alignment.MiddleCenter, 0, 0, 1280, 720),
            sides[1].At(Alignment.MiddleCenter, 0, 0, 1280, 720),
            swords,
            Title("title").Sized(44f).Edged().At(Alignment.UpperCenter, 0, -28, 700, 60)
        );

        static Box Rays()
        {
            var rays = new Box("rays").As(out Image light);
            (light.Sprite, light.Color, light.RaycastTarget) = ("particle/rays", Theme.Gold with { A = 0.5f }, false);
            return rays.At(Alignment.MiddleCenter, 0, 0, 640, 640);
        }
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
        StartTask(StartAnim(Length));
    }

    public void OnClose() => UIManager.CloseUI(this);

    private IEnumerator StartAnim(float length)
    {
        matchFX_.SetActive(false);
        QelUISoundPlayer.PlaySound(eUISound.GuildWar_Matching_Success, false);
        for (float passed = 0; passed < Coming; passed += Clock.UnscaledDelta)
        {
            Stand(Ease.Evaluate(EaseType.OutCubic, Away, 0, passed / Coming));
            yield return null;
        }
        Stand(0);
        matchFX_.SetActive(true);
        yield return new WaitSeconds(length - Coming);
        var field = UIManager.GetUI(eUIType.lobby_guildWarBattleField);
        if (field != null && field.IsOpen) OnClose();
        else if (Qel.Scene.SceneManager.instance != null)
        {
            Dungeon.instance.InitDungeonType();
            WarWindows.Go(eMainViewType.LobbyCompetitionView);
        }
    }

    private void Stand(float away)
    {
        infos_[0].SceneObject.Rect.AnchoredPosition = new Vector2(-away, 0);
        infos_[1].SceneObject.Rect.AnchoredPosition = new Vector2(away, 0);
    }
}

/// <summary>One of the two: its banner and its strongest members, the first before the others, on a ground in its colour.</summary>
public class uGuildWar_BattleStartScraeenInfos : QelUIScenelet, ILook
{
    // The grounds meet in a slanting line and reach past the edges of the widest screen.
    private const float Slant = 10 * Angles.Degree, GroundWidth = 1600, GroundHeight = 1100;
    private const float Banner = 270, FigureWidth = 330, FigureHeight = 480;

    /// <summary>Where the fighters stand, counted outwards from the middle of the screen and upwards, and how large; those behind
    /// first.</summary>
    private static readonly (float Out, float Up, float Size)[] places = [(556, -76, 0.54f), (456, -72, 0.6f), (256, 10, 1)];

    [Ui] private QelText name_, lv_, rank_, score_;
    [Ui] private Transform emblemTrans_, words_;
    [Ui] private Image ground_, edge_;
    [Ui] private List<Image> shadows_, figures_;
    private uGuildEmblem? emblem_;

    Box ILook.Look()
    {
        var words = Column(Title(out name_).Sized(38f).Edged(), Row(
            Value(out lv_).Edged(),
            Value(out rank_).Edged(),
            Row(Picture("cup", 26), Value(out score_).Edged()).Tight().Hug()
        ).Loose().Center()).Tight().As(out words_);
        var look = Place([
            new Box("ground").As(out ground_),
            new Box("edge").As(out edge_),
            Place(out emblemTrans_),
            .. Several(out shadows_, places.Length, static (out shadow, _) => new Box("shadow").As(out shadow)),
            .. Several(out figures_, places.Length, static (out figure, _) => Picture(out figure)),
            words,
        ]);
        foreach (var shadow in shadows_)
            (shadow.Sprite, shadow.Color, shadow.RaycastTarget) = ("particle/blob", Theme.Ink with { A = 0.6f }, false);
        edge_.Color = Theme.Gold;
        ground_.RaycastTarget = edge_.RaycastTarget = false;
        return look;
    }

    public void Init(bool isAlly)
    {
        var guild = isAlly ? Guild.instance.MyGuildRecord ?? new() : GuildWar.OpponentGuildInfo;
        (name_.text, lv_.text, score_.text) = (guild.Name.AsPlain(), DuelTexts.Level(guild.Level), "0");
        rank_.text = WarTexts.Rank(isAlly ? GuildWar.instance.MyGuildRank : GuildWar.OpponentGuildRank);
        var emblem = uGuildEmblem.Show(ref emblem_, emblemTrans_, guild.Image);
        var colour = uGuildEmblem.ColorOf(emblem.GuildImage.BackGroundColor);
        (ground_.Color, ground_.LowerColor) = (Color.Lerp(colour, Color.White, 0.08f), Color.Lerp(colour, Theme.Ink, 0.75f));
        Arrange(isAlly ? -1 : 1);
        Gather(GuildWar.MembersOf(isAlly));
    }

    private void Gather(List<GuildWar.MemberInfo> members)
    {
        int[] faces = [.. members.Select(static member => member.image).Distinct().Take(places.Length)];
        for (int i = 0; i < places.Length; i++)
        {
            int rank = places.Length - 1 - i;
            bool isThere = rank < faces.Length;
            figures_[i].ShowIf(isThere);
            shadows_[i].ShowIf(isThere);
            if (isThere) figures_[i].Sprite = IconAtlases.Standing(faces[rank]);
        }
    }

    private void Arrange(float side)
    {
        ground_.Rect.Hold(Alignment.MiddleCenter, side * GroundWidth / 2 / MathF.Cos(Slant), 0, GroundWidth, GroundHeight);
        edge_.Rect.Hold(Alignment.MiddleCenter, side * 3, 0, 6, GroundHeight);
        ground_.Transform.LocalRotation = edge_.Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(0, 0, -Slant);
        emblemTrans_.SceneObject.Rect.Hold(Alignment.MiddleCenter, side * 480, 168, Banner, Banner);
        foreach (var (i, (outwards, up, size)) in places.Index())
        {
            figures_[i].Rect.Hold(Alignment.MiddleCenter, side * outwards, up, FigureWidth * size, FigureHeight * size);
            // Both sides look at each other.
            figures_[i].Transform.LocalScale = new(-side, 1, 1);
            shadows_[i].Rect.Hold(Alignment.MiddleCenter, side * outwards, up - 222 * size, 260 * size, 60 * size);
        }
        words_.SceneObject.Rect.Hold(Alignment.MiddleCenter, side * 400, -284, 460, 90);
    }
}
