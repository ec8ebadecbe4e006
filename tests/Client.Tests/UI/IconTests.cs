using Host;

namespace Client.Tests.UI;

public class IconTests : WidgetStage
{
    [Fact]
    public void A_cell_has_a_frame_for_its_rarity_and_marks_while_it_is_chosen()
    {
        var cell = Templates.Get<ItemIcon>().Copy(Canvas).GetComponent<ItemIcon>()!;
        cell.Init("item", "1", 9);
        Assert.Equal((true, "panel/grade4"), (cell.RarityImg!.Enabled, cell.RarityImg.Sprite!.Name));
        cell.IsSelected = true;
        cell.Init("item", "1", -1);
        Assert.Equal((false, 9, false), (cell.RarityImg.Enabled, cell.Rarity, cell.SelectObject![0].ActiveSelf));
        cell.IsSelected = true;
        cell.IsActive = false;
        Assert.Equal((false, false), (cell.Icon.Enabled, cell.SelectObject[0].ActiveSelf));
    }

    [Fact]
    public void Plates_are_lit_up_to_the_level()
    {
        var row = Templates.Get<BadgeSlot>().Copy(Canvas).GetComponent<BadgeSlot>()!;
        row.SetUp(1, 7);
        Assert.Equal(["6", "7"], row.items.Where(plate => plate.board.Sprite == row.enableBg).Select(static plate => plate.desc.text));
    }
}
