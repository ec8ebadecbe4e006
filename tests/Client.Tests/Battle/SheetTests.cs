using System.Numerics;
using Host;
using Rendering;

namespace Client.Tests.Battle;

public class SheetTests : BattleWorld
{
    [Fact]
    public void A_flipbook_goes_through_its_rows_from_the_top_hides_itself_and_begins_anew()
    {
        var book = new SceneObject("book").AddComponent<EffectSpriteUpdator>();
        (book.Fps_, book.width_, book.height_) = (2, 2, 2);
        var sheet = book.GetComponent<SheetRenderer>()!;
        Rig.Play(0.25f);
        Assert.Equal((new Vector2(0.5f), new Vector2(0, 0.5f)), (sheet.Tiling, sheet.Offset));
        Rig.Play(1.5f);
        Assert.Equal(new(0.5f, 0), sheet.Offset);
        Rig.Play(0.5f);
        Assert.False(book.SceneObject.ActiveSelf);

        book.SceneObject.SetActive(true);
        Rig.Play(0.25f);
        Assert.Equal(new(0, 0.5f), sheet.Offset);
    }

    [Fact]
    public void Split_blocks_share_the_view_and_those_left_over_are_hidden()
    {
        var camera = new SceneObject("eye").AddComponent<Camera>();
        var agent = camera.SceneObject.AddComponent<ScreenBlockAgent>();
        agent.SplitBlock(ScreenBlockAgent.SplitCount.Three);
        agent.SplitBlock(ScreenBlockAgent.SplitCount.Two);
        Rig.Step(2);
        var edges = camera.GetComponentsInChildren<SheetRenderer>().Select(sheet => MathF.Round(camera.WorldToViewport(sheet.Transform.Point(sheet.Corners[1])).X, 1));
        Assert.Equal([0.5f, 1], edges);
    }

    [Fact]
    public void A_picture_that_leaves_to_the_left_ends_beside_the_screen()
    {
        var image = new SceneObject("still", ui: true).AddComponent<RawImage>();
        new ScreenEventMoveLeft(image.SceneObject.AddComponent<QelAnimation>(), image).Play();
        Rig.Play(1);
        Assert.Equal(-image.Rect.Rect.Width, image.Rect.AnchoredPosition.X);
        Assert.NotEqual(0, image.Rect.AnchoredPosition.X);
    }
}
