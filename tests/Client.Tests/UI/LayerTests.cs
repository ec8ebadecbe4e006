/*
 * Checks how windows are stacked in layers and how the input block takes its place among them.
 * Sheets stand in for windows: UILayerSystem writes their SortingOrder, and the tests compare it
 * after registering, raising and removing. The block is counted by UIBlocking, which sorts itself
 * into the popup layer while it is on.
 */
using System.Numerics;
using Host;

namespace Client.Tests.UI;

public class LayerTests : WindowWorld
{
    private sealed class Sheet(eUILayer layer) : ILayerEntity
    {
        public eUILayer Layer => layer;
        public int SortingOrder { get; set; }
    }

    [Fact]
    public void Each_layer_counts_its_own_windows_upwards()
    {
        // Each layer has its own base, here 4000 and 11000, and its entries follow in steps of 10,
        // so the popup registered in between doesn't disturb the count of layer3.
        Sheet first = new(eUILayer.layer3), second = new(eUILayer.layer3), third = new(eUILayer.layer3), popup = new(eUILayer.layer_popup);
        foreach (var sheet in (Sheet[])[first, popup, second]) UILayerSystem.Regist(sheet);
        Assert.Equal((4000, 4010, 11000), (first.SortingOrder, second.SortingOrder, popup.SortingOrder));
        // The new place counts from the next registration on.
        UILayerSystem.MakeTop_InLayer(first);
        Assert.Equal((4000, 4010), (first.SortingOrder, second.SortingOrder));
        UILayerSystem.Regist(third);
        Assert.Equal((4010, 4000, 4020), (first.SortingOrder, second.SortingOrder, third.SortingOrder));
        // Removing an entry closes its gap at once: the third moves from 4020 to 4010.
        UILayerSystem.UnRegist(second);
        Assert.Equal((4000, 4010), (first.SortingOrder, third.SortingOrder));
    }

    [Fact]
    public void Blocks_are_counted_and_the_newest_says_whether_it_is_seen()
    {
        var sheet = SceneObject.Find(nameof(UIBlocking))!;
        var blocking = sheet.GetComponent<UIBlocking>()!;
        Sheet below = new(eUILayer.layer_popup), above = new(eUILayer.layer_popup);
        UILayerSystem.Regist(below);
        Step();
        Assert.NotEqual(sheet, Pointers.Find(new Vector2(100, 100)));

        UIBlocking.On(true);
        UILayerSystem.Regist(above);
        Assert.Equal((11000, 11010, 11020), (below.SortingOrder, sheet.GetComponent<Canvas>()!.SortingOrder, above.SortingOrder));
        Assert.Equal(sheet, Pointers.Find(new Vector2(100, 100)));
        UIBlocking.On(false);
        Assert.False(blocking.image_!.Enabled);
        // One of two blocks is taken back, and the image follows the remaining one, which was to
        // be seen.
        UIBlocking.Off();
        Assert.True(blocking.image_.Enabled);
        UIBlocking.Off();
        // One Off too many must leave the count at 0.
        UIBlocking.Off();
        Assert.Equal((0, 11010), (UIBlocking.BlockCount, above.SortingOrder));
        Assert.NotEqual(sheet, Pointers.Find(new Vector2(100, 100)));
    }
}
