using System.Collections;
using System.Numerics;
using BattleSystem;
using Host;
using Host.Desktop;
using Rendering;

namespace Journeys.Features;

/// <summary>Looks at every drawn frame of a fight: whether whoever leads and whom he strikes are to be seen, free of everybody else, and
/// whether stamps, numbers and signs lie on nobody whom they don't concern.</summary>
internal sealed class FightVisibility : JourneyFeature
{
    private const float MayCover = 1 / 3f, MayShare = .4f, SameHeight = .4f, Solid = .6f, Touch = .15f, Panels = .2f, Stout = .28f, MayLie = .25f, Hides = .04f;

    private readonly List<Body> bodies = [];
    private readonly Dictionary<(string Why, ZORBattleObject Who, ZORBattleObject? By), Fault> faults = [];
    private readonly Dictionary<string, int> sums = [];
    private string folder = "";
    private int frames, unclear, ghosts, astray;
    private float since;

    public override void AddOrders(InputScript script, Installation game) =>
        script.Add("clarity", words => Watch(InputScript.Number(words[0]), words.ElementAtOrDefault(1) ?? ""));

    private IEnumerable Watch(float seconds, string pictures)
    {
        (folder, frames, unclear, ghosts, astray, since) = (pictures, 0, 0, 0, 0, Clock.RealTime);
        while (Clock.RealTime < since + seconds && BattleGame.Instance is { IsBattleResultAction: false })
        {
            See();
            yield return null;
        }
        foreach (var (about, fault) in faults) Tell(about, fault);
        faults.Clear();
        Console.WriteLine($"unclear {unclear} of {frames} frames, {ghosts} with a ghost, {astray} with something laid over the wrong one: {string.Join(", ", sums.OrderByDescending(static sum => sum.Value).Select(static sum => $"{sum.Key} {sum.Value}"))}");
        sums.Clear();
    }

    private void See()
    {
        bodies.Clear();
        if (BattleGame.Instance is not { } game || CutsceneCameraActorController.instance is { BattleObject: not null }) return;
        foreach (var actor in game.BattleActorAgent.Actors.Values)
            if (actor.Agent is { } unit && unit != null && unit.SceneObject.ActiveInHierarchy)
                bodies.Add(new(unit, Quaternion.Inverse(unit.Transform.Rotation)));
        // Everybody is where a picture of this moment would show him, without the work of painting it.
        Camera.ShowAll(Judge);
    }

    private void Judge()
    {
        if (bodies.Count == 0 || DamagePlotter.instance is not { } numbers || LeadingAct.By is not { } told || CameraManager.instance is not { MainCamera: { } eye }) return;
        foreach (var body in bodies) body.Frame(eye);
        if (BattleOverlays.instance is { SceneObject.Rect: { } all }) JudgeOverlays(numbers, all);
        if (bodies.Find(body => body.Unit == told) is not { } leader) return;
        frames++;
        var prey = LeadingAct.Targets.ToArray();
        var meant = bodies.FindAll(body => body != leader && prey.Contains(body.Unit));
        bodies.RemoveAll(body => body.Unit.IsDead && !meant.Contains(body));
        foreach (var seen in meant.Prepend(leader))
        {
            var free = Area.Corners(0, Panels, 1, 1);
            Check("out of the picture", seen, null, 1 - Share(seen.Area.Shared(free), seen.Area), MayCover);
            foreach (var other in bodies)
            {
                if (other == seen || other.Opacity < Solid || other.Unit.IsDead) continue;
                bool counts = other == leader || meant.Contains(other);
                if (other.Depth < seen.Depth) Check("covered", seen, other, Share(seen.Area.Shared(other.Area), seen.Area), MayCover);
                if (!counts) Check("inside", seen, other, Inside(seen, other), MayShare);
                else if (seen == leader) Check("struck inside", seen, other, Inside(seen, other), MayShare, Touch);
            }
        }
        JudgeBars(leader, meant);
        if (BattleOverlays.instance is { SceneObject.Rect: { } sheet } && told.HPBar is { IsActiveAndEnabled: true, IsSeen: true } bar)
            foreach (var other in bodies)
                if (other != leader && other.Opacity >= Solid)
                    Check("signed", leader, other, Share(OnSheet(bar.SceneObject.Rect.AreaIn(sheet)).Shared(other.Head), OnSheet(bar.SceneObject.Rect.AreaIn(sheet))), MayCover);
        if (bodies.Exists(body => body.Opacity < Solid && body.Unit is { IsDead: false, BattleActor.IsOfOtherParty: false } && !HidesAny(body, meant.Prepend(leader)))) ghosts++;
        if (faults.Any(static fault => !fault.Key.Why.StartsWith(Laid, StringComparison.Ordinal) && fault.Value.Last == Clock.Frame && fault.Value.Counts)) unclear++;
        foreach (var (about, fault) in faults.Where(static fault => fault.Value.Last < Clock.Frame - 2).ToArray())
        {
            Tell(about, fault);
            faults.Remove(about);
        }
    }

    // Whoever is seen through for no reason is a ghost.
    private static bool HidesAny(Body body, IEnumerable<Body> seen) => seen.Any(one => Share(one.Area.Shared(body.Area), one.Area) > Hides);

    private void JudgeBars(Body leader, List<Body> meant)
    {
        if (BattleOverlays.instance is not { SceneObject.Rect: { } sheet }) return;
        foreach (var other in bodies)
        {
            if (other == leader || meant.Contains(other) || other.Unit.HPBar is not { IsActiveAndEnabled: true, IsSeen: true } bar) continue;
            var area = OnSheet(bar.SceneObject.Rect.AreaIn(sheet));
            foreach (var seen in meant.Prepend(leader)) Check($"{Laid}bar", seen, other, Share(area.Shared(seen.Area), area), MayCover);
        }
    }

    private void JudgeOverlays(DamagePlotter numbers, UIRect sheet)
    {
        bool isAstray = false;
        foreach (var number in numbers.Flying)
            if (number is { Seen: { } area, HitUnit: { } struck }) Lies("number", OnSheet(area), struck);
        if (isAstray) astray++;

        void Lies(string what, Area area, ZORBattleObject? owner)
        {
            if (owner == null) return;
            foreach (var other in bodies)
            {
                if (other.Unit == owner || other.Opacity < Solid || other.Unit.IsDead) continue;
                var bar = other.Unit.HPBar is { IsActiveAndEnabled: true, IsSeen: true } shown ? OnSheet(shown.SceneObject.Rect.AreaIn(sheet)) : default;
                float on = MathF.Max(Share(area.Shared(other.Head), area), bar.Width > 0 ? Share(area.Shared(bar), bar) : 0);
                Check($"{Laid}{what}", new(owner, Quaternion.Identity), other, on, MayLie);
                isAstray |= on > MayLie;
            }
        }
    }

    private const string Laid = "laid over: ";

    private static Area OnSheet(Area area) => new(area.X / BattleOverlays.Size.X + .5f, area.Y / BattleOverlays.Size.Y + .5f, area.Width / BattleOverlays.Size.X, area.Height / BattleOverlays.Size.Y);

    private static float Share(Area part, Area whole) => part.Width * part.Height / (whole.Width * whole.Height);

    private static float Inside(Body a, Body b)
    {
        float low = MathF.Min(a.Area.Height, b.Area.Height);
        return MathF.Abs(a.Area.Y - b.Area.Y) > SameHeight * low ? 0 : a.Area.Shared(b.Area).Width / MathF.Min(a.Area.Width, b.Area.Width);
    }

    private void Check(string why, Body who, Body? by, float share, float most, float patience = 0)
    {
        if (share <= most) return;
        var about = (why, who.Unit, by?.Unit);
        if (!faults.TryGetValue(about, out var fault)) faults[about] = fault = new() { Since = Clock.RealTime };
        if (fault.Last == Clock.Frame) return;
        (fault.Last, fault.Most) = (Clock.Frame, MathF.Max(fault.Most, share));
        fault.Counts = Clock.RealTime - fault.Since >= patience;
        if (!fault.Counts) return;
        sums[why] = sums.GetValueOrDefault(why) + 1;
        if (++fault.Frames == 3 && folder.Length > 0 && !Screenshot.Pending)
            Screenshot.Ask(Path.Combine(folder, $"{Clock.RealTime - since:00.0}-{why.Replace(' ', '-')}-{who.Name}-{by?.Name}.png".Replace(" ", "")));
    }

    private void Tell((string Why, ZORBattleObject Who, ZORBattleObject? By) about, Fault fault)
    {
        if (fault.Frames > 0)
            Console.WriteLine($"{fault.Since - since,5:0.0} s {fault.Frames,4} frames {fault.Most:0%} {about.Why}: {Body.NameOf(about.Who)}{(about.By is { } by ? ", " + Body.NameOf(by) : "")}");
    }

    private sealed class Fault
    {
        public float Since, Most;
        public int Last, Frames;
        public bool Counts;
    }

    private sealed record Body(ZORBattleObject Unit, Quaternion Before)
    {
        public string Name => NameOf(Unit);
        public Area Area { get; private set; }
        public Area Head => Area with { Y = Area.Y + Area.Height / 2, Height = Area.Height / 2 };
        public float Depth { get; private set; }
        public float Opacity => ShaderConstant.GetFloat(Unit.ModelData.usedMeshRenderer_[0], ShaderConstant.Type.AlphablendFactor);

        public static string NameOf(ZORBattleObject unit) => unit.UnitTable?.Name.zorLevelString() + "#" + unit.HeroId % 100;

        public void Frame(Camera eye)
        {
            var body = Unit.ModelData.usedMeshRenderer_[0];
            var (place, turn, size) = (Unit.Transform.Position, Unit.Transform.Rotation, Unit.Transform.WorldScale.Y);
            var turned = turn * Before;
            float tall = Unit.Height * size, half = MathF.Max(body.HalfWidth * size, tall * Stout);
            var up = Vector3.Transform(Vector3.UnitY, turn);
            var foot = place + up * (Unit.ModelData.hover_ * size) + Vector3.Transform(body.Carried.Feet, turned);
            var head = place + up * (Unit.ModelData.hover_ * size + tall) + Vector3.Transform(body.Carried.Head, turned);
            var (low, high, beside) = (eye.WorldToViewport(foot), eye.WorldToViewport(head), eye.WorldToViewport(foot + eye.Transform.Right * half));
            float wide = beside.X - low.X;
            Area = Area.Corners(MathF.Min(low.X, high.X) - wide, MathF.Min(low.Y, high.Y), MathF.Max(low.X, high.X) + wide, MathF.Max(low.Y, high.Y));
            Depth = low.Z - body.Before;
        }
    }
}
