/*
 * Tests how an AnimationPlayer plays clips and sends their events, first on a small model built
 * from text and then on the packed model of every unit. ModelTests hangs its model under a
 * Carrier, which records the events it hears and the clips that end, and its Play moves player and
 * world on together frame by frame. PackedModelTests loads the real models and compares the events
 * in their skill clips with the hits in the skill tables.
 */
using System.Numerics;
using Host;
using Qel.Shared;
using static eAniPrefix;

namespace Client.Tests.Battle;

public class ModelTests : ClientWorld
{
    /// <summary>
    /// Clips here run at 30 frames a second, so one step at speed 1 is one frame of a cue.
    /// </summary>
    private const float Frame = 1 / 30f;

    private readonly AnimationPlayer player = new();
    private readonly Carrier carrier;
    private readonly ModelData model;

    public ModelTests()
    {
        GameContent.Connect();
        // Of attack1's cues just two may be heard, the hit at frame 0 and the shot at 15. The
        // others must stay silent: the ultimate's start, the sound without a name, and the hit at
        // 31, which lies past the clip's 30 frames.
        var template = UnitTemplate.Plain("dummy") with
        {
            Cues = [new(attack1, eEffectType.HitPoint, 0), new(attack1, eEffectType.UltimateSkillStart, 5), new(attack1, eEffectType.ShotPoint, 15, 2, "arrow"),
                new(attack1, eEffectType.SoundOn, 15, 1, ClipEventList.NoneName), new(attack1, eEffectType.HitPoint, 31), new(run, eEffectType.FootOn, 10)],
            Bones = [("Bip001", new(0, 1, 0)), ("BIP001_neck", new(0, 2, 0))],
        };
        carrier = new SceneObject("carrier").AddComponent<Carrier>();
        model = ObjectText.Template(template.ToText(), "dummy").Copy(carrier.SceneObject).GetComponent<ModelData>()!;
        model.SetModelInfo("dummy", idle);
        player.Init(carrier, model, carrier.Ends.Add);
    }

    /// <summary>
    /// The frames are those until the cue at 15: 15 / 1 = 15 and 15 / 2.5 = 6.
    /// </summary>
    [Theory]
    [InlineData(1f, 15)]
    [InlineData(2.5f, 6)]
    public void Each_event_fires_once_at_its_frame_of_the_clip(float speed, int frames)
    {
        player.Play(attack1, speed);
        // Stops one frame short of the shot. The pause of 30 frames must neither fire it nor move
        // the clip on, so two more frames are enough to hear it.
        Play(frames - 1);
        Assert.Equal([eEffectType.HitPoint], carrier.Heard);
        player.Pause = true;
        Play(30);
        Assert.Equal(1, player.Length);
        player.Pause = false;
        Play(2);
        Assert.Equal([eEffectType.HitPoint, eEffectType.ShotPoint], carrier.Heard);
        // At speed 2.5 this makes 5 + 2 + 7 = 14 steps, or 35 frames of the clip, past its end at
        // 30.
        Play(frames + 1);
        Assert.Equal((2, true), (carrier.Heard.Count, player.IsAnimationEnd));
        Assert.Equal([attack1], carrier.Ends);
    }

    [Fact]
    public void A_loop_goes_on_and_is_armed_anew_and_a_missing_movement_stands_idle()
    {
        player.Play(run);
        // The step falls at frames 10 and 40 and the loop ends once, at 30. Another 30 frames are
        // one whole round and add one of each, wherever in the clip they begin.
        Play(45);
        player.Play(run);
        Play(30);
        Assert.Equal((3, 2), (carrier.Heard.Count, carrier.Ends.Count));

        // The model has no such clip. Play still reports success, logs the lack and plays idle
        // instead.
        Assert.True(player.Play(skill20));
        Assert.Equal(idle, player.CurrentAniInfo.AniType);
        Assert.Single(Logged, static line => line.Contains("Cannot found aniInfo"));
        player.Play(attack1, isNotify: false);
        Play(30);
        Assert.Equal(3, carrier.Heard.Count);
    }

    [Fact]
    public void A_flinch_plays_on_top_and_is_not_interrupted()
    {
        // The second flinch is refused while the first lasts; 33 frames are enough for it to be
        // over.
        Assert.Equal((true, false), (player.PlayOverlay(hit), player.PlayOverlay(hit2)));
        Play(33);
        Assert.True(player.PlayOverlay(hit2));
    }

    [Fact]
    public void Points_follow_the_bones_and_a_missing_bone_is_the_model_itself()
    {
        carrier.Transform.Position = new(10, 0, 0);
        Assert.True(Vector3.Distance(new(10, 1.7f, 0), model.GetHitPoint()) < 1e-4f);
        // A bone that is not there gives the model's own transform and not null, so callers get a
        // place in either case.
        Assert.Same(model.Transform, model[eModelBone.Bip002_Head]);
        Assert.Equal(model.height_ + model.nameTagOffset_, model.GetNameTagPoint().Y, 1e-4f);
    }

    private void Play(int frames)
    {
        for (; frames > 0; frames--)
        {
            player.Update();
            World.Step(Frame);
        }
    }

    private sealed class Carrier : Component, IClipEventReceiver
    {
        public List<eEffectType> Heard { get; } = [];
        /// <summary>
        /// Filled by the callback given to player.Init, and so kept apart from the clip events in
        /// Heard.
        /// </summary>
        public List<eAniPrefix> Ends { get; } = [];

        public void OnClipEvent(ClipEvent evt) => Heard.Add(evt.effectType_);
    }
}

public class PackedModelTests : BattleWorld
{
    [Fact]
    public void Every_skill_finds_one_event_of_the_right_kind_for_each_of_its_hits()
    {
        foreach (var unit in UnitTable.table_.Values)
        {
            var load = new CharacterLoad(UnitSkinTable.GetData(unit.Skin).Model);
            var task = Qel.Scene.SceneManager.instance!.StartTask(load.Run())!;
            // Loading takes its course over frames, so the world has to run on until the task is
            // done; the template is there only then.
            Rig.Until(() => task.Done);
            var template = load.Template!;
            var (model, clips) = (template.GetComponent<ModelData>()!, template.GetComponent<AnimationClipEventManager>()!);
            Assert.NotNull(model[cutscene]);
            Assert.InRange(model.radius_, 0.2f, 3);
            foreach (var skill in ZORBattleObject.SkillsOf(unit).Select(SkillTable.table_.FindData).OfType<SkillTable>())
            {
                // Skills whose clip is no known animation are passed over, an empty name included.
                if (!Enum.TryParse(skill.AnimClip, out eAniPrefix clip)) continue;
                int[] hits = [skill.SkillHit01, skill.SkillHit02, skill.SkillHit03, skill.SkillHit04, skill.SkillHit05];
                var events = clips.GetClipEventList(clip)!.clipEventList_.FindAll(static evt => evt.IsHitOrShot || evt.effectType_ == eEffectType.MovePoint);
                // The index is taken before the empty hits are dropped, so gaps stay: hits 7, 0, 9
                // need events with the sequences 0 and 2, in that order. A hit with a projectile
                // needs a ShotPoint, and one without must not have it.
                Assert.Equal(
                    hits.Index().Where(static h => h.Item > 0).Select(h => (skill.Index, h.Index, SkillHitTable.GetData(h.Item).eProjectile != Projectile.None)),
                    events.Select(evt => (skill.Index, evt.HitSequence, evt.effectType_ == eEffectType.ShotPoint)));
                Assert.All(events, static evt => Assert.InRange(evt.time_, 0, 0.999f));
                // A looping skill clip would come past its hit events again.
                Assert.False(model[clip]!.Loops);
            }
        }
    }
}
