/*
 * Shows how full the bag is and sells more room. The counter and the question both get the
 * capacity of an expansion step from CapacityAt. OnExtendInventory takes the price from the row of
 * the present step, asks the player, and requests the next step.
 */
using Qel.Consts;
using Qel.Shared;
using User = Qel.Logics.User;

namespace Qel.Helpers;

/// <summary>Room in the bag.</summary>
public static partial class ItemHelper
{
    private const int ExtendQuestion = 3151, FullyExtendedText = 3153;

    public static string GetInventoryCount() => $"{Logics.Item.instance.GetItemTotalListAllCount()}/{CapacityAt(User.instance.InvenStep)}";

    public static void OnExtendInventory()
    {
        short step = User.instance.InvenStep, next = (short)(step + 1);
        if (User.instance.GetExpansionTable(ExpansionType.Inven, step) is not { } row) return;
        // A -1 in either column marks a step that can't be extended further.
        if (row.ItemIndex == -1 || row.ItemCount == -1)
        {
            uPopupCommon.OpenUI(PopupType.Default, FullyExtendedText);
            return;
        }
        var currency = GetResourceType(row.ItemIndex);
        Dialog.AskPrice(
            string.Format(ExtendQuestion.zorSystemString(), CapacityAt(next)),
            currency,
            row.ItemCount,
            () =>
            {
                // Checked after the player agrees, so the balance of that moment decides and not
                // the one when the question was opened.
                if (CheckEnoughResource(row.ItemIndex, row.ItemCount))
                    ClientCoroutine.Start(ProtocolLobby.RequestInvenSlotAdd, (short)ExpansionType.Inven, next);
                else
                    ContentHelper.NeedMoreResources(currency);
            }
        );
    }

    /// <summary>
    /// A step without a row adds nothing to the basic size.
    /// </summary>
    private static int CapacityAt(short step) =>
        ItemConst.ItemInvenMax + (User.instance.GetExpansionTable(ExpansionType.Inven, step)?.Addslot ?? 0);
}
