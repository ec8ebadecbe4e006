using Host;
using Qel.Shared;

namespace Qel.Logics;

[Pending("badges of the town")]
public class Notification : BaseLogic<Notification>
{
    [Pending("badges of the town")]
    public void ClearAddNewUnitList(UnitType unitType) => Pending.Note();

    [Pending("badges of the town")]
    public void ClearAddNewItemList() => Pending.Note();

    [Pending("badges of the town")]
    public void ClearAddNewHeroCostume() => Pending.Note();

    [Pending("badges of the town")]
    public void ClearAddNewEquipItemList() => Pending.Note();

    [Pending("badges of the town")]
    public static void RequestAlramstatistic(bool isLogin, Action? callback) => Pending.Note();

    [Pending("badges of the town")]
    public void SetFlag(eNotificationType kind, bool isOn) => Pending.Note();
}
