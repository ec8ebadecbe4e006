/*
 * Draws a small panel over a battle with the wins and losses of the run and what is left to spend.
 * Init shows it and RefreshUI fills it, again on each UserInforefresh message; every kind of goods
 * ends in ShowGoods, which lays out the last row. The panel keeps no figures itself but reads them
 * from ContinuousBattle, User and Maze. It goes away when the battle is over or when OnHide stops
 * the run.
 */
using BattleSystem;
using System.Numerics;
using Host;
using Qel;
using Qel.Logics;
using Qel.Shared;
using static Host.Alignment;
using static HudLooks;
using User = Qel.Logics.User;

/// <summary>Says during a battle how its run stands and what is left to spend. Stopping the run lets this battle go on.</summary>
[Template("uis/kor/battle/continuousbattleui")]
public partial class uContinuousBattle : QelScenelet, ILook
{
    private const int ClimbText = 1679, BattlesText = 20000124;
    private const int ClimbSummaryText = 1681;
    /// <summary>
    /// The last two are the left edge of the amount: 92 leaves room for a word before it, 42 only
    /// for an icon.
    /// </summary>
    private const float DegreesPerSecond = -60, BesideWord = 92, BesideIcon = 42;

    [Set] private Transform imgObj_ = null!;
    [Set] private QelText labelText_ = null!, battleCount_ = null!, goodsText_ = null!, useGoods_ = null!;
    [Set] private Image goodsIcon_ = null!;

    /// <summary>
    /// Degrees turned so far; OnFrame adds to it and sets the whole rotation from it.
    /// </summary>
    private float turn;

    private static bool IsClimb => BattleContents.Current == DungeonType.Infinity;

    public void Init()
    {
        this.Show(true);
        labelText_.SetSystemString(IsClimb ? ClimbText : Texts.RepeatBattles);
        RefreshUI();
    }

    public void Hide() => this.Show(false);

    public void RefreshUI()
    {
        var (run, user) = (ContinuousBattle.instance, User.instance);
        battleCount_.SetSystemString(Texts.WonAndLost, run.Win, run.Lose);
        // The order of the cases matters. Maze comes first, so it shows its moves even with a
        // count set; the count rule comes next and hides the tickets or energy of the other kinds.
        // Only a run without that rule gets as far as its own resource.
        switch (BattleContents.Current)
        {
            case DungeonType.Maze: ShowGoods(null, "uContinuousBattle.moves", Qel.Logics.Maze.instance.MoveCount.ToString()); break;
            case var _ when run.Has(ContinuousBattle.Rule.StopAtCount): SetCountMaxCountInfo(); break;
            case DungeonType.Weekly: ShowGoods(null, null, $"{user.GetRemainCountOfWeeklyDungeon(out int limit)}/{limit}"); break;
            case DungeonType.PVP: ShowResource(eResrouceType.OccupyPvPTicket, user.OccupyTicket); break;
            case DungeonType.Competition: ShowResource(eResrouceType.CompetitionTicket, user.CompetitionTicket); break;
            case DungeonType.GrandArena: ShowResource(eResrouceType.GrandArenaTicket, user.GrandArenaTicket); break;
            default: ShowResource(eResrouceType.Energy, user.Energy); break;
        }
    }

    public void SetCountMaxCountInfo()
    {
        // ShowGoods empties goodsText_, so the word has to be set after this call.
        ShowGoods(null, null, $"{ContinuousBattle.instance.RemainCount}/{ContinuousBattle.instance.MaxCount}");
        goodsText_.SetSystemString(BattlesText);
    }

    public void OnClickInfo()
    {
        // Ranked duels get their own summary and are not paused; the other battles pause while the
        // popup is open.
        if (BattleContents.IsRankedDuel)
        {
            uPopupCommon.OpenUI<uPvPContinuousBattleInfo>(
                PopupType.ContentsTitleVerify,
                Texts.BattlesSoFar,
                static summary => summary.Init()
            );
            return;
        }
        if (BattleGame.Instance != null) BattleGame.Instance.OnPauseGame();
        uPopupCommon.OpenUI<uContinuousBattleInfo>(
            PopupType.ContentsTitleVerify,
            IsClimb ? ClimbSummaryText : Texts.BattlesSoFar,
            static summary => summary.Init(),
            static _ =>
            {
                // Looked up again, because the battle may be gone by the time the popup closes.
                if (BattleGame.Instance != null)
                    BattleGame.Instance.OnResumeGame();
            }
        );
    }

    public void OnHide()
    {
        // Only the run is stopped here, by a way that depends on the content: ranked duels cancel
        // through ContinuousBattle, Maze switches its flag there, and the rest clear battle_retry.
        // A climb clears continuousBattle as well.
        Dialog.Note(IsClimb ? Texts.ClimbStopped : Texts.RunStopped);
        Hide();
        if (BattleContents.IsRankedDuel) ContinuousBattle.instance.CancelAutoContinuousBattle(isShowSimplePopup: true);
        else if (BattleContents.Current == DungeonType.Maze) ContinuousBattle.instance.ContinuousBattleFlagOnOff(false);
        else
        {
            if (IsClimb) Flag.Off(eFlag.continuousBattle);
            Flag.Off(eFlag.battle_retry);
        }
    }

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all);
        var plate = Plate(all, "plate", "glass").At(UpperRight, 12, 84, 328, 98).SceneObject;
        imgObj_ = Icon(plate, nameof(imgObj_), "loading").At(UpperLeft, 12, 10, 24, 24).Transform;
        labelText_ = Words(plate, nameof(labelText_), 18, Theme.Gold, MiddleLeft).At(UpperLeft, 42, 9, 144, 26);
        battleCount_ = Words(plate, nameof(battleCount_), 17, at: MiddleLeft).At(UpperLeft, 14, 37, 172, 24);
        // Icon and word share the left end of this row. ShowGoods gets either a picture or words,
        // never both, and moves the amount to suit.
        goodsIcon_ = Icon(plate, nameof(goodsIcon_)).At(UpperLeft, 12, 64, 24, 24);
        goodsText_ = Words(plate, nameof(goodsText_), 17, Theme.Muted, MiddleLeft).At(UpperLeft, 14, 64, 86, 24);
        useGoods_ = Words(plate, nameof(useGoods_), 17, at: MiddleLeft).At(UpperLeft, BesideWord, 64, 84, 24);
        // Measured from the right edge: the close button's 8, its TouchSize and a gap of 6 make 14
        // + TouchSize.
        RoundButton(plate, "info", OnClickInfo).At(MiddleRight, 14 + TouchSize, 0, TouchSize, TouchSize);
        RoundButton(plate, "close", OnHide).At(MiddleRight, 8, 0, TouchSize, TouchSize);
        return look;
    }

    protected override void OnEnabled()
    {
        Listen<QelNotify.UserInforefresh>(_ => RefreshUI());
        Listen<Qel.Events.Run.RunBattleOver>(_ => Hide());
    }

    protected override void OnDisabled() => ListenNoMore();
    /// <summary>
    /// At -60 degrees a second the icon makes a full turn in six seconds, whatever the frame rate.
    /// </summary>
    protected override void OnFrame() =>
        imgObj_.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, (turn += Clock.Delta * DegreesPerSecond) * Angles.Degree);

    private void ShowResource(eResrouceType type, int count) =>
        ShowGoods(CommonSprites.GetResrouceType(type), null, Utill.GetNumericString(count));

    private void ShowGoods(Sprite? icon, string? caption, string count)
    {
        goodsIcon_.ShowPicture(icon);
        // Placed anew on each call, since the goods can change between an icon and a word.
        useGoods_.At(UpperLeft, icon is null ? BesideWord : BesideIcon, 64, 84, 24);
        (goodsText_.text, useGoods_.text) = ("", count);
        // Set after the text is emptied, which removes the word that SetCountMaxCountInfo may have
        // left.
        goodsText_.Caption = caption;
    }
}
