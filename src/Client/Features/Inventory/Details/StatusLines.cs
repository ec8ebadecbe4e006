using Host;
using Qel.Shared;
using static Kit;
using Piece = Qel.Objects.EquipItem;

/// <summary>A line with the main status of a piece.</summary>
public partial class uItemStatus_Slot : Component, ILook
{
    [Ui] protected QelText statusName_, statusValue_;

    protected float value_;
    protected StatusType statusType_;

    public new QelText Name => statusName_;
    public QelText Value => statusValue_;

    public virtual Box Look() => Row(Label(out statusName_).Grow(), Kit.Value(out statusValue_).Right());

    /// <summary>What the hero wears under that serial, or else what lies in the bag.</summary>
    public static Piece? Find(long heroId, long serial) => ItemHelper.FindEquipItem(heroId, serial) ?? ItemHelper.FindEquipItem(0, serial);

    public virtual void InitBaseStatOfResult(long heroID, long serial, int upgradeUp) =>
        ShowMain(ItemHelper.FindEquipItem(heroID, serial), upgradeUp);

    public virtual void InitOptionStatOfResult(long serial, long heroId, int optionIndex, int upgradeUp) { }

    protected virtual void ShowMain(Piece? piece, int gradesBefore)
    {
        if (piece is null) return;
        (statusType_, value_) = (piece.GetBaseStatusType(), piece.GetBaseStatusValueForUpgrade(piece.Upgrade - gradesBefore));
        statusName_.text = Utill.GetOptionString(statusType_, piece.AttackType);
        statusValue_.text = ItemHelper.GetValueTypeOfStatus(value_, statusType_, false);
    }
}

/// <summary>A status line with the value after an upgrade beside it.</summary>
public class uItemStatus_ChangeSlot : uItemStatus_Slot
{
    [Ui] private QelText statusChange_;

    public QelText Change => statusChange_;

    public override Box Look() => BeforeAfter(Label(out statusName_), out statusValue_, out statusChange_);

    public override void InitOptionStatOfResult(long serial, long heroId, int optionIndex, int upgradeUp)
    {
        if (Find(heroId, serial) is { } piece)
            statusChange_.text = ItemHelper.GetPlusValueTypeOfStatus(piece.GetExtraStatusValue(optionIndex), statusType_, false);
    }

    protected override void ShowMain(Piece? piece, int gradesBefore)
    {
        base.ShowMain(piece, gradesBefore);
        if (piece is null) return;
        statusChange_.text = ItemHelper.GetValueTypeOfStatus(piece.GetBaseStatusValue(), statusType_, false);
        statusValue_.ShowStep(statusChange_.text != statusValue_.text);
        statusChange_.Color = statusChange_.text == statusValue_.text ? Theme.Cream : QelColor.UpDeltaColor;
    }
}

/// <summary>What an upgrade does to the main status, before it is paid or afterwards.</summary>
public class uItemUpgrade_status : Component, ILook
{
    [Ui] private uItemStatus_ChangeSlot baseStatus_;

    Box ILook.Look() => Widget(out baseStatus_);

    public void Init(long serial, long heroId)
    {
        if (ItemHelper.FindEquipItem(heroId, serial) is { } piece) InitPrevInfo(heroId, serial, piece.Upgrade - piece.RealUpgrade);
    }

    public void InitPrevInfo(long heroId, long serial, int upgradeUp) => baseStatus_.InitBaseStatOfResult(heroId, serial, upgradeUp);
}
