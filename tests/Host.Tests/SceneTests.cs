/*
 * Tests the scene model: the order of component hooks, templates and copies, places and angles,
 * tasks, clip events and the camera. The world is static, so the constructor resets it before
 * every test. Time passes only through World.Step or Advance. The nested Notes component writes
 * its hooks into a static list, which Take reads and empties.
 */
using System.Collections;
using System.Numerics;
using Host;

namespace Host.Tests;

public class SceneTests
{
    public SceneTests()
    {
        World.Reset();
        Scenes.Load("test");
    }

    /// <summary>
    /// The list is shared by all instances, so it shows the order of hooks across objects. Tag goes
    /// before the note and tells who wrote it.
    /// </summary>
    private sealed class Notes : Component
    {
        public static readonly List<string> All = [];
        [Set] public string Tag = "";
        [Set] public Component? Friend;
        private void Note(string what) => All.Add(Tag + what);
        protected override void OnCreated() => Note("created");
        protected override void OnEnabled() => Note("enabled");
        protected override void OnStart() => Note("start");
        protected override void OnFrame() => Note("frame");
        protected override void OnLateFrame() => Note("late");
        protected override void OnDisabled() => Note("disabled");
        protected override void OnDestroyed() => Note("destroyed");
        public void Greet(string who) => Note("hello " + who);
    }

    private static string Take()
    {
        string all = string.Join(' ', Notes.All);
        Notes.All.Clear();
        return all;
    }

    [Fact]
    public void Hooks_run_in_their_order()
    {
        // Drops what an earlier test may have left in the static list.
        Take();
        var o = new SceneObject("a");
        o.AddComponent<Notes>();
        Assert.Equal("created enabled", Take());
        // Creating and enabling happen inside AddComponent, but start waits for the first step and
        // runs just before the first frame.
        World.Step(0.1f);
        Assert.Equal("start frame late", Take());
        o.SetActive(false);
        // An inactive object gets no frame, so this step adds nothing between the two notes.
        World.Step(0.1f);
        o.SetActive(true);
        Assert.Equal("disabled enabled", Take());
        HostObject.Destroy(o);
        // Destroying takes effect at the end of the next step, so the object still gets a whole
        // frame. Afterwards the variable holds the same reference, but the comparison with null
        // reports the destroyed object as null.
        Assert.True(o != null);
        World.Step(0.1f);
        Assert.Equal("frame late disabled destroyed", Take());
        Assert.True(o == null);
    }

    [Fact]
    public void A_component_on_an_inactive_object_is_created_when_the_object_wakes()
    {
        Take();
        var o = new SceneObject("a");
        o.SetActive(false);
        o.AddComponent<Notes>();
        Assert.Equal("", Take());
        // The component can be found at once; only its hooks wait until the object is active.
        Assert.Single(SceneObject.FindAll<Notes>(includeInactive: true));
        o.SetActive(true);
        Assert.Equal("created enabled", Take());
    }

    [Fact]
    public void A_template_runs_no_hook_and_its_copies_refer_to_themselves()
    {
        Take();
        var template = SceneObject.NewTemplate("slot");
        var child = new SceneObject("child", template);
        var a = template.AddComponent<Notes>();
        a.Tag = "a-";
        // Points to a component inside the template. The copy must point to its own child instead,
        // or all copies would share the template's.
        a.Friend = child.AddComponent<Notes>();
        World.Step(0.1f);
        Assert.Equal("", Take());

        var copy = template.Copy();
        // Values set on the template are copied before the hooks run, so "created" already bears
        // the tag. The parent comes before its child, whose tag is empty.
        Assert.Equal("a-created a-enabled created enabled", Take());
        var friend = copy.GetComponent<Notes>()!.Friend;
        Assert.Same(copy.Transform.GetChild(0).GetComponent<Notes>(), friend);
        copy.Send("Greet", "you");
        // A name that no component has is passed over without an exception.
        copy.Send("Nothing of that name");
        Assert.Equal("a-hello you", Take());
    }

    [Fact]
    public void Moving_below_a_turned_parent_can_keep_the_place_in_the_world()
    {
        var parent = new SceneObject("p");
        parent.Transform.Position = new(1, 2, 3);
        parent.Transform.LocalAngles = new(0, 90, 0);
        var o = new SceneObject("o");
        o.Transform.Position = new(5, 0, 0);
        // By default the local place is worked out anew from the moved and turned parent, so the
        // object stays at (5, 0, 0) in the world.
        o.Transform.SetParent(parent.Transform);
        Assert.True(Vector3.Distance(o.Transform.Position, new(5, 0, 0)) < 1e-4f);
        Assert.True(Vector3.Distance(parent.Transform.Forward, Vector3.UnitX) < 1e-4f);
        o.Transform.SetParent(null, keepWorldPlace: false);
        Assert.Null(o.Transform.Parent);
    }

    [Theory]
    [InlineData(10, 20, 30)]
    [InlineData(300, 200, 100)]
    public void Angles_come_back(float x, float y, float z)
    {
        var once = Angles.ToRotation(x, y, z);
        // Compares rotations and not angles, since different triples can mean the same turn. The
        // absolute value is needed because q and -q are the same rotation too.
        Assert.True(MathF.Abs(Quaternion.Dot(once, Angles.ToRotation(Angles.Of(once)))) > 0.9999f);
    }

    [Fact]
    public void Tasks_wait_for_time_for_each_other_and_end_with_their_object()
    {
        var seen = new List<string>();
        var owner = new SceneObject("o").AddComponent<Notes>();
        IEnumerator Inner() { seen.Add("in"); yield return new WaitSeconds(0.15f); seen.Add("out"); }
        IEnumerator Outer()
        {
            seen.Add("first");
            yield return null;
            // An enumerator can be yielded directly or as a started task, and the outer task waits
            // for it either way. The 0.15 seconds take two steps of 0.1.
            yield return Inner();
            yield return owner.StartTask(Inner());
            seen.Add("last");
            yield return null;
            throw new InvalidOperationException("broken");
        }
        int errors = 0;
        Log.Written += (level, _) => errors += level == LogLevel.Error ? 1 : 0;
        var task = owner.StartTask(Outer())!;
        // StartTask runs the body to its first yield before it returns, so "first" is there
        // without a step.
        Assert.Equal(["first"], seen);
        for (int i = 0; i < 10 && !task.Done; i++) World.Step(0.1f);
        Assert.Equal(["first", "in", "out", "in", "out", "last"], seen);
        // The exception at the end of Outer is logged as one error and doesn't come out of
        // World.Step.
        Assert.Equal(1, errors);

        IEnumerator Forever() { while (true) { seen.Add("x"); yield return null; } }
        var endless = owner.StartTask(Forever())!;
        // Disabling the component leaves its tasks running; only making the object inactive ends
        // them, and it does so at once.
        owner.Enabled = false;
        World.Step(0.1f);
        Assert.False(endless.Done);
        owner.SceneObject.SetActive(false);
        Assert.True(endless.Done);
    }

    [Fact]
    public void Clip_events_fire_once_for_each_lap()
    {
        Clips.Add(new ClipInfo("walk", 1, true, [new(0.5f, "Greet", "foot")]));
        var o = new SceneObject("o");
        o.AddComponent<Notes>();
        var animator = o.AddComponent<Animator>();
        animator.Play("walk");
        // The 25 steps of 0.1 make 2.5 laps of a clip of length 1. The event at 0.5 fires in the
        // first two laps; the third stops at the mark itself and isn't counted.
        for (int i = 0; i < 25; i++) animator.Advance(0.1f);
        Assert.Equal(2, Notes.All.FindAll(n => n == "hello foot").Count);
        Assert.Equal(2.5f, animator.Current().NormalizedTime, 3);
        Take();
    }

    [Fact]
    public void The_camera_finds_screen_points_again()
    {
        var o = new SceneObject("cam") { Tag = "MainCamera" };
        o.Transform.Position = new(0, 3, -10);
        o.Transform.LookAt(new(0, 1, 0));
        var camera = o.AddComponent<Camera>();
        Assert.Same(camera, Camera.Main);
        var p = new Vector3(2, 1, 3);
        // The point lies to the right of the line of sight, so it must appear in the right half.
        // The result keeps the depth as well, without which the way back would give a ray and not
        // a point.
        var s = camera.WorldToScreen(p);
        Assert.True(s.X > Screen.Width / 2f);
        Assert.True(Vector3.Distance(camera.ScreenToWorld(s), p) < 1e-3f);
    }
}
