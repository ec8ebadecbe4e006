/*
 * Checks movement on the screen: cards that enter a grid, an element that goes to a target, an
 * effect over a window and the cover that fades the screen. Each test starts a motion, runs some
 * frames, looks at it under way and then at its end. The world and its UIManager come from
 * WindowWorld, whose constructor runs before the one here.
 */
using System.Numerics;
using Host;
using QelNotify;

namespace Client.Tests.UI;

public class MotionTests : WindowWorld
{
    private readonly SceneObject sheet;

    public MotionTests() => sheet = UIManager.instance!.SafeArea!.SceneObject;

    [Fact]
    public void A_grid_enters_child_by_child_while_input_is_blocked()
    {
        var grid = new SceneObject("grid", sheet, ui: true).AddComponent<uGrid>();
        (grid.CellSize, grid.Limit, grid.LimitCount) = (new(100, 120), GridLimit.Columns, 4);
        var entrance = grid.SceneObject.AddComponent<uEventStackScroll>();
        entrance.axis_ = uEventStackScroll.Axis.Vertical;
        // An empty grid has nothing to bring in, so no block may remain.
        entrance.StartUP();
        Assert.False(UIBlocking.IsBlock);
        for (int i = 0; i < 8; i++) _ = new SceneObject("card", grid.SceneObject, ui: true);
        Assert.Equal(new Vector3(0, 72, 0), entrance.CalcOffset(grid, 8));
        // The grid needs a frame to lay out its cards; only then is the place known to which the
        // first must return.
        Step();
        var place = grid.Transform.GetChild(0).LocalPosition;

        // A second start takes the place of the first.
        entrance.StartUP();
        Step(3);
        entrance.StartUP();
        // Starting again must not add a second block, since the end of the entrance takes back
        // one.
        Assert.Equal(1, UIBlocking.BlockCount);
        Step(3);
        var (first, last) = (grid.Transform.GetChild(0), grid.Transform.GetChild(7));
        // The first card is on its way, less than the offset of 72 below its place, while the last
        // is still unseen: the cards enter in turn.
        Assert.InRange(first.LocalPosition.Y, place.Y - 71, place.Y - 1);
        Assert.Equal(0, last.GetComponent<CanvasGroup>()!.Alpha);
        StepUntil(() => !UIBlocking.IsBlock);
        Assert.Equal(place, first.LocalPosition);
        Assert.True(grid.Enabled);

        entrance.StartUP();
        Step(2);
        // An entrance cut off by hiding the sheet must give input back, as it won't reach its end.
        sheet.SetActive(false);
        Assert.False(UIBlocking.IsBlock);
    }

    [Fact]
    public void An_element_moves_to_where_its_target_has_gone()
    {
        var moved = new SceneObject("moved", sheet, ui: true).AddComponent<TweenRectTransformPos>();
        var target = moved.targetTrans_ = new SceneObject("target", sheet, ui: true).Rect;
        target.AnchoredPosition = new(-200, 80);
        moved.Play(TweenRectTransformPos.Type.MoveX, 0.2f);
        StepUntil(() => moved.myTrans_!.AnchoredPosition.X <= -200);
        Step(3);
        // MoveX leaves Y at 0, although the target is at 80.
        Assert.Equal(new Vector2(-200, 0), moved.myTrans_!.AnchoredPosition);
        moved.Play(TweenRectTransformPos.Type.All, 0.2f);
        Step(5);
        // The target moves during the motion, and the element must arrive at its new place, not at
        // the one it had at the start.
        target.AnchoredPosition = new(0, 300);
        Step(10);
        Assert.Equal(new Vector2(0, 300), moved.myTrans_.AnchoredPosition);
    }

    [Fact]
    public void An_effect_lies_over_its_window_and_begins_anew_each_time()
    {
        Put<TestWindow>(eUIType.lobby_MailBox);
        var window = Open<TestWindow>(eUIType.lobby_MailBox);
        ZORGlint? effect = null;
        window.ShowUIEffect(GlintManager.eEffectTag.TouchLoop, window.Transform, ref effect, 3);
        var (first, playing) = (effect, effect!.GetComponent<Effect>()!);
        Assert.Equal(("UI", 4003), (playing.SortingLayer, playing.SortingOrder));
        Step(10);
        // Hiding switches the effect off but keeps it. The next call finds it through the
        // reference, hangs it under the new parent and starts it from time 0.
        window.HideUIEffect(effect);
        Assert.False(effect.gameObject.ActiveSelf);
        window.ShowUIEffect(GlintManager.eEffectTag.TouchLoop, window.Window.Transform, ref effect, 3);
        Assert.Same(first, effect);
        Assert.Equal((window.Window.Transform, true, 0f), (effect!.Transform.Parent, effect.gameObject.ActiveSelf, playing.Time));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_screen_is_covered_until_it_is_uncovered(bool fadeIn)
    {
        var cover = SceneObject.FindFirst<uFadeInOut>()!.black;
        var fade = FadeInOut.TempInstance;
        (fade.time, fade.fadeIn, fade.color) = (0.5f, fadeIn, Color.White);
        fade.BroadCast();
        // About half of the 0.5 seconds has passed, so the cover is half seen in either direction.
        Step(12);
        Assert.InRange(cover.Alpha, 0.4f, 0.6f);
        Step(20);
        // Fading in ends with the cover switched off; fading out leaves it active and opaque.
        Assert.Equal(!fadeIn, cover.SceneObject.ActiveSelf);
        Assert.True(fadeIn || cover.Alpha == 1);
    }
}
