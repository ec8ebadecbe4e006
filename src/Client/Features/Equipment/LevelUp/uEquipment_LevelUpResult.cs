/*
 * Shows what a level-up has made of a piece: the new upgrade, how far it has come towards the next
 * one, and the change in its stats. OnOpenUI takes hero, serial and former upgrade from the
 * parameter; SetItemInfo needs the former upgrade to tell how many steps were gained. A piece that
 * has reached its cap also leads the player out of the level-up window.
 */
using System.Collections;
using Host;
using static Kit;
using Piece = Qel.Objects.EquipItem;

[Template("uis/kor/lobby/equipment_levelup_result"), Window(eUIType.lobby_EquipLevelUpResult)]
public class uEquipment_LevelUpResult : EquipResultWindow, ILook
{
    [Ui] private QelText upgrade_, expValue_;
    [Ui] private UIProgressbar progress_;
    [Ui] private uItemUpgrade_status status_;

    private const float Grade = 68;
    private static readonly Color light = Color.Hex("FFA24E");

    private int prevUpgrade_;

    Box ILook.Look() =>
        Sheet(
            Texts.Success,
            light,
            0.92f,
            PieceResult.Banner(out upgrade_, Grade, 112),
            Panel(Gauge(out progress_), Gained(Fact(PieceTexts.ExpText, out expValue_), 40)).Pad(14, 16),
            Gained(Widget(out status_))
        );

    public override object Parameter() => new Equipment_LevelUpResultInfo(0, EquipSamples.Piece(5), 3);

    public override IEnumerator OnOpenUI(object? param)
    {
        (heroId_, serial_, prevUpgrade_) = param as Equipment_LevelUpResultInfo ?? new(0, 0, 0);
        // The inherited callback is replaced by the check for the cap; a parameter of another type
        // leaves all three numbers at 0.
        callback_ = LeaveAtCap;
        yield break;
    }

    protected override void AddEffect(SceneObject piece) => HammerBlow.On(piece);

    protected override void SetItemInfo(Piece piece)
    {
        var (have, need) = piece.ExpOfGrade;
        upgrade_.text = $"+{piece.Upgrade} {Texts.Upgrade.zorSystemString()}";
        (progress_.Value, expValue_.text) = ((float)have / need, PieceTexts.OutOf(have, need));
        // Passes the steps gained, not the old upgrade: from 5 to 8 it is 3.
        status_.InitPrevInfo(heroId_, serial_, piece.Upgrade - prevUpgrade_);
    }

    /// <summary>Only for a piece of the bag.</summary>
    private void LeaveAtCap()
    {
        // Comparing with true also turns away a piece that the bag does not have, where the result
        // is null.
        if (Qel.Logics.Item.instance.GetEquipItem(serial_)?.IsMaxUpgrade() != true) return;
        uPopupCommon.OpenUI(
            PopupType.Default,
            EquipmentWindows.FullyUpgradedText,
            static _ => UIManager.CloseUI(eUIType.lobby_EquipLevelUp)
        );
    }
}
