using System.Numerics;
using DesignConfig;
using Host;
using static GlintManager;

namespace Client.Tests.UI;

/// <summary>Effects and movements that belong to the elements of a window.</summary>
public class EffectTests : WindowWorld
{
    private sealed class Plain : UIBase;

    private sealed class Heard : Component
    {
        public readonly List<string> Told = [];
        public void Do() => Told.Add("done");
        public void Turn(bool on) => Told.Add("turned " + on);
        public void Ring(Host.ClipEvent e) => Told.Add($"{e.Text} {GetComponent<CanvasGroup>()!.Alpha:0.0}");
    }

    private readonly Plain window;
    private readonly SceneObject pressed;
    private readonly Heard heard;

    public EffectTests()
    {
        Put<Plain>(eUIType.common_GameOption);
        window = Open<Plain>(eUIType.common_GameOption);
        pressed = new SceneObject("pressed", window.SceneObject, ui: true);
        pressed.Rect.SizeDelta = new(200);
        pressed.AddComponent<Image>();
        heard = pressed.AddComponent<Heard>();
    }

    private Glint? Shown => pressed.GetComponentsInChildren<Glint>().SingleOrDefault();

    private void Tap()
    {
        Controls.InjectPointer(Pointer.Mouse, pressed.Rect.ScreenCenter, PointerPhase.Began);
        Controls.InjectPointer(Pointer.Mouse, pressed.Rect.ScreenCenter, PointerPhase.Ended);
        Step(2);
    }

    private uReactionEffect AddReaction()
    {
        var reaction = pressed.AddComponent<uReactionEffect>();
        (reaction.path_, reaction.effectPos_, reaction.addSortingOrder_) = (GetEffectTag(eEffectTag.AttendanceRareDay), pressed.Transform, 3);
        return reaction;
    }

    [Fact]
    public void A_button_answers_with_an_effect_and_is_clicked_once()
    {
        pressed.AddComponent<Button>().OnClick.Bind(heard, nameof(Heard.Do));
        var reaction = AddReaction();
        Tap();
        Assert.Equal(window.SortingOrder + 3, Shown!.sortingOrder);
        reaction.Enabled = false;
        Assert.Null(Shown);
        (reaction.Enabled, reaction.IsLock) = (true, true);
        Tap();
        Assert.Null(Shown);
        Assert.Equal(["done", "done"], heard.Told);
    }

    [Fact]
    public void A_click_that_was_handed_on_turns_the_toggle_as_well()
    {
        var toggle = pressed.AddComponent<Toggle>();
        toggle.OnValueChanged.Bind(heard, nameof(Heard.Turn));
        var reaction = AddReaction();
        Tap();
        reaction.OnPointerClick(new PointerEvent(Pointer.Mouse));
        Assert.Equal(["turned True", "turned False"], heard.Told);
    }

    [Fact]
    public void A_table_of_effects_shows_each_of_them_once()
    {
        var spawner = pressed.AddComponent<uEffectSpawner>();
        spawner.effectDatas_.Add(new() { effectType_ = eEffectTag.TutorialFocus, transform_ = pressed.Transform });
        spawner.Init(70);
        spawner.Show(eEffectTag.TutorialFocus);
        spawner.Show(eEffectTag.TutorialFocus);
        Assert.Equal(70, Shown!.sortingOrder);
        spawner.Hide(eEffectTag.TutorialFocus);
        Assert.Null(Shown);
        Logged.Clear();
        spawner.Show(eEffectTag.Touch);
        Assert.Equal(["Error: [QEL] : uEffectSpawner : Spawn() : Not found effect data : Touch"], Errors);
    }

    [Fact]
    public void An_effect_lies_above_its_window()
    {
        var glint = pressed.AddComponent<uGlint>();
        (glint.fxPos_, glint.addCanvas_, glint.EffectType) = (pressed.Transform, true, eEffectTag.TutorialFocus);
        glint.Active(true);
        glint.Active(true);
        Assert.Equal((window.SortingOrder + 1, window.SortingOrder + 2), (Shown!.sortingOrder, pressed.GetComponent<Canvas>()!.SortingOrder));
        glint.Active(false);
        Assert.Null(Shown);
    }

    [Fact]
    public void An_effect_is_cut_off_at_the_edge_of_its_list_wherever_that_moves()
    {
        pressed.AddComponent<Rendering.EffectClipping>();
        var effect = new SceneObject("effect", pressed).AddComponent<Effect>();
        effect.Loop = true;
        effect.Play();
        foreach (float x in (float[])[0, 150])
        {
            pressed.Rect.AnchoredPosition = new(x, 0);
            Step(2);
            Assert.Equal(pressed.Rect.CanvasArea, Canvas.Picture.Sorted().ToArray().Single(item => item.Effect == effect).Clip);
        }
    }

    [Fact]
    public void A_clip_moves_its_object_and_rings_on_time()
    {
        var player = pressed.AddComponent<QelAnimation>();
        player.clips_ =
        [
            new("rise", 1, Loops: true)
            {
                Tracks = [(MotionValue.Alpha, new Curve { Keys = [new(0, 0), new(1, 1)] })],
                Events = [new(0.2f, nameof(Heard.Ring), "a"), new(0.2f, nameof(Heard.Ring), "b"), new(0.9f, nameof(Heard.Ring), "c")],
            },
        ];
        player.Play("rise");
        Step(8, 0.1f);
        player.Play("unknown"); // begins anew
        Step(14, 0.1f);
        Assert.Equal(["a 0.2", "b 0.2", "a 0.2", "b 0.2", "c 0.9", "a 0.2", "b 0.2"], heard.Told);
    }

    private sealed class Spot : uTransSpot
    {
        public Camera? Eye;
        public override void RefreshPosition() => Follow(Eye!);
    }

    [Fact]
    public void A_spot_lies_over_its_object()
    {
        var spot = pressed.AddComponent<Spot>();
        spot.Eye = new SceneObject("eye").AddComponent<Camera>();
        (spot.Eye.Orthographic, spot.Eye.OrthographicSize) = (true, 5);
        var place = new SceneObject("castle").Transform;
        (place.Position, place.LocalScale) = (new(2.5f, -2.5f, 8), new(2));
        spot.Init(place);
        Assert.Equal((new Vector2(820, 180), 2), (pressed.Rect.ScreenCenter, pressed.Transform.LocalScale.X));
    }
}
