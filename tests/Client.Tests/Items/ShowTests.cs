using Client.Tests.Popups;
using Qel.Logics;

namespace Client.Tests.Items;

/// <summary>Whatever becomes of a show, the game goes on.</summary>
public class ShowTests : SampleWorld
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

        StepUntil(static () => UIManager.GetUI(eUIType.lobby_EquipReforgeResult) is { IsShow: true } && !UIBlocking.IsBlock);
    }

    [Fact]
    public void A_combine_whose_show_is_cut_short_is_applied_once()
    {
        int applied = 0;
        var info = new CombineEvolutionDirectionInfo();
        info.SetInfo(uCombineDirection.GrowthType.Combine, uCombineDirection.ContentsType.HeroCombine, 1, 2, () => applied++);
        var show = Open<uCombineDirection>(eUIType.lobby_CombineDirection, info);

        UIManager.CloseUI(show);
        UIManager.DestroyUI(show);

        Assert.Equal(1, applied);
    }
}
