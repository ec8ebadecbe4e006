/*
 * Plays a reforge through the popup, for a piece whose table row has no option type, and waits for
 * the result popup.
 */
using Client.Tests.Popups;
using Qel.Logics;

namespace Client.Tests.Items;

public class ReforgeTests : SampleWorld
{
    private const int Sword = 20801;

    [Fact]
    public void A_reforged_option_without_a_bar_still_leads_to_the_result()
    {
        Item.instance.AddEquipItem(new Qel.Shared.EquipItem { Id = Sword, Serial = 1, Evolve = 6, RandomStatus3 = 3 }, false, false);
        var piece = Item.instance.GetEquipItem(1)!;
        piece.EquipItemTable!.OptionType = 0;
        var info = new ReforgeInfo();
        info.SetInfo(0, 1);
        Open<uEquipment_Reforge>(eUIType.lobby_EquipItemReforge, info);

        piece.OnReforce(2, 4);

        // Waits for the end of the input block too, since the popup alone could show while the
        // screen is still locked.
        StepUntil(static () => UIManager.GetUI(eUIType.lobby_EquipReforgeResult) is { IsShow: true } && !UIBlocking.IsBlock);
    }
}
