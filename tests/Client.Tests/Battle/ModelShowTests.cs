/*
 * Plays battles and looks at what models and screen passes show frame by frame: effects in a full
 * fight, jumps, head turns, fades, dissolves, hits and the frozen background. Most tests start
 * with Rig.Spar, set one thing going on the first hero, play a measured time and read the result
 * from the model or its renderers. Marks gives the effects on a renderer by name, and Running the
 * passes on the screen. The last test needs no battle and checks the fan shape by numbers.
 */
using System.Numerics;
using Host;
using Rendering;

namespace Client.Tests.Battle;

public class ModelShowTests : BattleWorld
{
    private const int Golem = 2016, Patience = 3000, Plenty = 100_000;

    private static readonly string[] drawn = ["flash", "rim", "dissolve", "fade"];

    /// <summary>
    /// Looked up anew on each use, because a new Spar may give the hero another model.
    /// </summary>
    private ModelData Hero => Rig.Heroes[0].ModelData;

    [Fact]
    public void A_stage_shows_what_models_can_and_the_next_begins_with_clean_ones()
    {
        Rig.SetParty(BattleRig.StartingParty, evolve: 2);
        Rig.Spar([Golem, 2001, 2001, 2002], level: 10);
        Rig.CastAllSkills();
        RenderManager.ApplyQuality(QualityLevel.High, force: true);
        foreach (var hero in Rig.Heroes) hero.UpdateSkillPoint(Plenty);
        var lasts = Rig.Monsters[0];
        int frames = 0;
        HashSet<string> wanted = ["flash", "rim", "dissolve", "ghost", "limp", "lifted"];
        // Runs until every wanted mark has been seen at least once, not necessarily together, or
        // until Patience is used up. Heroes and the first monster are healed on each call so that
        // the fight goes on, while the other monsters may die. Whatever is still in the set
        // afterwards names the effects that never came.
        Rig.Until(() =>
        {
            foreach (var unit in Rig.Heroes.Append<ZORBattleObject>(lasts)) unit.HP = unit.MaxHP;
            foreach (var body in Renderer.All.OfType<ModelRenderer>()) wanted.ExceptWith(Marks(body));
            return wanted.Count == 0 || ++frames > Patience;
        });
        Assert.Empty(wanted);

        // The new battle begins while effects may still be running; its models must have no mark
        // left and no offset from a jump.
        Rig.Spar([Golem, 2001, 2001, 2002]);
        Assert.All(Rig.Actors.Select(static actor => actor.Agent.ModelData), static model =>
        {
            Assert.Empty(model.usedMeshRenderer_.SelectMany(Marks));
            Assert.Equal(Vector3.Zero, model.ChildModelTransform!.LocalPosition);
        });
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_jump_peaks_after_a_good_half_and_a_second_one_only_ends_it()
    {
        Rig.Spar([Golem]);
        Hero.PlayJump(Vector3.UnitY, 1);
        Rig.Play(0.55f);
        Assert.InRange(Hero.ChildModelTransform!.LocalPosition.Y, 0.9f, 1);

        // The first jump is still in the air. A second call does not start over but brings the
        // model back to its place within two steps.
        Hero.PlayJump(Vector3.UnitY, 1);
        Rig.Step(2);
        Assert.Equal(Vector3.Zero, Hero.ChildModelTransform.LocalPosition);
    }

    [Fact]
    public void A_head_turns_no_further_than_it_may_and_comes_back()
    {
        Rig.Spar([Golem]);
        var look = Hero.GetOrAddComponent<HeadLookController>();
        (look.modelData, look.segment) = (Hero, new());
        // So far behind him that he may turn while he fights.
        look.StartHeadLook(Hero.Transform.Point(new(50, 1, -50)));
        Rig.Play(0.9f);
        Assert.InRange(Hero.usedMeshRenderer_[0].HeadTurn.Y, 35, 40);

        Rig.Play(0.6f);
        Assert.Equal(Vector2.Zero, Hero.usedMeshRenderer_[0].HeadTurn);
    }

    [Fact]
    public void A_fade_in_leaves_the_model_seen_and_a_stopped_dissolve_leaves_it_whole()
    {
        Rig.Spar([Golem]);
        var (body, fade) = (Hero.usedMeshRenderer_[0], Hero.GetOrAddComponent<CharacterFadeUpdater>());
        fade.Run(Hero, fadeOut: true);
        Rig.Play(1);
        Assert.False(body.Enabled);
        fade.Run(Hero, fadeOut: false);
        Rig.Play(1);
        Assert.True(body.Enabled);

        RenderManager.ApplyDisslove(Hero, static () => Assert.Fail("It was stopped."), 2, 0);
        // A quarter of the 2 seconds gives about 0.25. The later 2 seconds go past the planned
        // end, where the callback would fail the test if Stop had not cancelled it.
        Rig.Play(0.5f);
        Assert.InRange(body.GetNumber("dissolve"), 0.2f, 0.3f);
        Hero.GetComponent<DissolveUpdator>()!.Stop(force: true);
        Rig.Play(2);
        Assert.True(body.Enabled && body.CastsShadow && !body.HasNumber("dissolve"));
    }

    [Fact]
    public void A_hit_lights_the_side_that_it_came_from_and_a_body_of_nothing_has_dissolved_at_once()
    {
        Rig.Spar([Golem]);
        // The offset (0, 1, -2) has to come out as (0, 0, -1): its height is dropped and its
        // length made 1.
        RenderManager.ApplyHitEffect(Hero, new HitElement { targetPosition_ = Hero.Transform.Position + new Vector3(0, 1, -2) });
        Assert.All(Hero.usedMeshRenderer_, static body => Assert.Equal(-Vector3.UnitZ, body.FlashSide));

        bool done = false;
        // The new model has no renderers, so the callback has to run within the call itself,
        // although 2 seconds are asked for.
        RenderManager.ApplyDisslove(new SceneObject("nothing").AddComponent<ModelData>(), () => done = true, 2, 0);
        Assert.True(done);
    }

    [Fact]
    public void A_frozen_world_is_free_with_the_last_who_wants_it()
    {
        Rig.Spar([Golem]);
        var (first, second) = (new SceneObject("first").AddComponent<UIDirectionAgent>(), new SceneObject("second").AddComponent<UIDirectionAgent>());
        // Two agents hold the same pass. It has to outlast the first one's leaving and go with the
        // second.
        first.Enabled = false;
        Assert.Contains(Running(), static pass => pass is UnfocusBackgroundUpdater);
        second.Enabled = false;
        Assert.DoesNotContain(Running(), static pass => pass is UnfocusBackgroundUpdater);
    }

    /// <summary>
    /// The fan reaches from 1 to 4 and 45 degrees to either side of +Z, and a circle touches it by
    /// its edge: 4.4 - 0.5 = 3.9 is inside, 4.6 - 0.5 = 4.1 is not. The point (0, 0.5) lies in the
    /// hole before the fan. (2, 1.5) is at 53 degrees, but just 0.35 from the side line, less than
    /// its radius of 0.5.
    /// </summary>
    [Theory]
    [InlineData(0, 3, 0, true), InlineData(0, 4.4f, 0.5f, true), InlineData(0, 4.6f, 0.5f, false)]
    [InlineData(0, 0.5f, 0, false), InlineData(3, 1, 0, false), InlineData(2, 1.5f, 0.5f, true), InlineData(0, -2, 0.5f, false)]
    public void A_fan_on_the_ground_touches_whoever_reaches_into_it(float x, float z, float radius, bool touches) =>
        Assert.Equal(touches, GroundShape.Sector(1, 4, 90).Touches(new(x, z), radius));

    private static List<ScreenPass> Running()
    {
        List<ScreenPass> passes = [];
        foreach (var pass in ScreenPass.Running) passes.Add(pass);
        return passes;
    }

    /// <summary>
    /// Gives nothing for an untouched renderer, which is what lets Assert.Empty stand for a clean
    /// model.
    /// </summary>
    private static IEnumerable<string> Marks(ModelRenderer body) => drawn.Where(body.HasNumber)
        .Concat(new[] { (body.Ghosts.Count > 0, "ghost"), (body.Flailing > 0, "limp"), (body.Lifted, "lifted") }.Where(static mark => mark.Item1).Select(static mark => mark.Item2));
}
