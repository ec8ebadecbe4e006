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

/// <summary>One of the two: its banner, its strongest member and how it stands, on a ground in its colour.</summary>
public class uGuildWar_BattleStartScraeenInfos : QelUIScenelet, ILook
{
    // The grounds meet in a slanting line and reach past the edges of the widest screen.
    private const float Slant = 10, GroundWidth = 1600, GroundHeight = 1100;
    private const float Banner = 270, FigureWidth = 330, FigureHeight = 480;

    [Ui] private QelText name_, lv_, rank_, score_;
    [Ui] private Transform emblemTrans_, words_;
    [Ui] private Image ground_, edge_, shadow_, figure_;
    private uGuildEmblem? emblem_;

    Box ILook.Look()
    {
        var look = Place(
            new Box("ground").As(out ground_),
            new Box("edge").As(out edge_),
            Place(out emblemTrans_),
            new Box("shadow").As(out shadow_),
            Picture(out figure_),
            Column(Title(out name_).Sized(38f).Edged(), Row(
                Value(out lv_).Edged(),
                Value(out rank_).Edged(),
                Row(Picture("cup", 26), Value(out score_).Edged()).Tight().Hug()
            ).Loose().Center()).Tight().As(out words_));
        (shadow_.Sprite, shadow_.Color) = ("particle/blob", Theme.Ink with { A = 0.6f });
        edge_.Color = Theme.Gold;
        ground_.RaycastTarget = edge_.RaycastTarget = shadow_.RaycastTarget = false;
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
        var strongest = GuildWar.MembersOf(isAlly).FirstOrDefault();
        figure_.ShowIf(strongest is not null);
        shadow_.ShowIf(strongest is not null);
        if (strongest is not null) figure_.Sprite = IconAtlases.Standing(strongest.image);
    }

    private void Arrange(float side)
    {
        const float Slope = Slant * Angles.Degree;
        var turn = Quaternion.CreateFromYawPitchRoll(0, 0, -Slope);
        ground_.Rect.Hold(Alignment.MiddleCenter, side * GroundWidth / 2 / MathF.Cos(Slope), 0, GroundWidth, GroundHeight);
        edge_.Rect.Hold(Alignment.MiddleCenter, side * 3, 0, 6, GroundHeight);
        ground_.Transform.LocalRotation = edge_.Transform.LocalRotation = turn;
        emblemTrans_.SceneObject.Rect.Hold(Alignment.MiddleCenter, side * 450, 70, Banner, Banner);
        shadow_.Rect.Hold(Alignment.MiddleCenter, side * 262, -206, 260, 60);
        figure_.Rect.Hold(Alignment.MiddleCenter, side * 262, 16, FigureWidth, FigureHeight);
        // The two look at each other.
        figure_.Transform.LocalScale = new(-side, 1, 1);
        words_.SceneObject.Rect.Hold(Alignment.MiddleCenter, side * 380, -282, 460, 90);
    }
}
