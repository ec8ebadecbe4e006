/*
 * Starts effects on models and on the screen, leaves the battle while they run, and checks that
 * the next one shows no trace of them. Both tests take a text of the untouched state, start
 * effects from a table, play 0.1 seconds, demand that the text has changed, and call Rig.Spar
 * again in place of any clean-up. LookOf describes a model and Passes the screen. An effect added
 * to a table is thereby covered by both checks, that it shows and that it goes.
 */
using Host;
using Rendering;

namespace Client.Tests.Battle;

/// <summary>Whatever an effect has done to a picture is gone with the battle, also when that is left in its middle.</summary>
public class LookEndTests : BattleWorld
{
    private const int Golem = 2016;

    private static readonly string[] drawn = ["flash", "rim", "dissolve", "fade", "grey", "light", "unlit"];

    /// <summary>
    /// Effects by the name that a failure prints. Durations of 9 seconds far outlast the 0.1 that
    /// is played, so those effects are still in their middle when the next battle begins.
    /// </summary>
    private static readonly Dictionary<string, Action<ModelData>> onModels = new()
    {
        ["hit"] = static model => new HitElement { methodType_ = HitMethodType.Type.Long }.Run(model),
        ["outline"] = static model => new FlashElement { loop_ = true }.Run(model),
        ["casting"] = static model => model.GetOrAddComponent<RimUpdater>().Run(new(), model),
        ["target"] = static model => RenderManager.SwitchRimLight(model.usedMeshRenderer_[0], true),
        ["stealth"] = static model => model.Stealth(new() { stealthCycleTime_ = 9, stealthFadeTime_ = 0.2f, stealthMinAlpha_ = 0.3f }),
        ["dissolve"] = static model => RenderManager.ApplyDisslove(model, null, 9, 0),
        ["grey"] = static model => new GreyscaleElement { type_ = GreyscaleElement.Type.FadeOut }.Run(model),
        ["appearance"] = static model => model.GetOrAddComponent<DirectionUpdater>().Run(model),
        ["fade"] = static model => model.GetOrAddComponent<CharacterFadeUpdater>().Run(model, fadeOut: true),
        ["see-through"] = static model => RenderManager.SetSeeThrough(model, 0.4f),
        ["lift"] = RenderManager.ChangeLayer,
        ["shadow"] = RenderManager.RemoveActorShadow,
        ["fill light"] = static model => new SceneObject("light").AddComponent<FillLightAgent>().ApplyEffect(model),
        ["after-image"] = static model => model.AfterImgOn(new() { duration_ = 9, interval_ = 0.03f, fadeTime_ = 9 }),
    };

    /// <summary>
    /// These run on top of one another in the order written here, and each has to change the text
    /// of Passes while the earlier ones are still on. A new entry that shows the same pass and kind
    /// as an earlier one would therefore fail as showing nothing.
    /// </summary>
    private static readonly Dictionary<string, Action> onPictures = new()
    {
        ["fill"] = static () => RenderManager.FillScreenColor(Color.White),
        ["fade"] = static () => RenderManager.EnableFadeInOut(9, Inverse: false, Color.Black, isRemain: true),
        ["filter"] = static () => RenderManager.ScreenFilterOn(Color.Black, 9, isLock: true),
        ["blur"] = RenderManager.ForceBlurOn,
        ["dark"] = static () => RenderManager.ForceCameraFilterOn(Color.Black),
        ["noise"] = static () => CameraManager.instance!.CameraNoiseOn(9, 1),
        ["warning"] = static () => CameraManager.instance!.WarningEffect(true),
        ["grey"] = static () => (CameraManager.instance!.CameraGrayScale.Enabled, CameraManager.instance.CameraGrayScale.Fade) = (true, 1),
        ["wipe"] = static () => RenderAgent.Pass<ScreenDirection>().Run(9, inverse: false),
        ["still"] = static () => RenderAgent.Pass<UnfocusBackgroundUpdater>().Run(UnfocusBackgroundUpdater.Type.Blur, Color.White),
        ["finish"] = static () => PostProcessUpdator.OfMainCamera()!.Profile = new(Vignette: 1),
        ["stage's filter"] = static () => PrismatelManager.AddFilter(Camera.Main!, (Qel.Shared.PrismatelType)1),
    };

    [Fact]
    public void Models_come_back_from_their_pool_as_they_were()
    {
        Rig.Spar([Golem]);
        // The look of the first hero stands for all of them, so the party's untouched models must
        // give the same text, down to the number of their renderers.
        string before = LookOf(Rig.Heroes[0].ModelData);
        // Each hero carries one effect, so a battle tests as many as there are heroes. In the last
        // chunk Zip stops at the shorter side and the heroes left over stay untouched.
        foreach (var shown in onModels.Chunk(Rig.Heroes.Length))
        {
            foreach (var ((_, show), hero) in shown.Zip(Rig.Heroes)) show(hero.ModelData);
            Rig.Play(0.1f);
            foreach (var ((name, _), hero) in shown.Zip(Rig.Heroes)) Assert.True(before != LookOf(hero.ModelData), $"'{name}' shows nothing.");
            Rig.Spar([Golem]);
            string names = string.Join(", ", shown.Select(static effect => effect.Key));
            // The names are equal on both sides and are there just to tell, on a failure, which
            // effects were on.
            Assert.All(Rig.Heroes, hero => Assert.Equal((names, before), (names, LookOf(hero.ModelData))));
        }
    }

    [Fact]
    public void Pictures_are_as_before_in_the_next_battle()
    {
        Rig.Spar([Golem]);
        string before = Passes(), now = before;
        foreach (var (name, show) in onPictures)
        {
            show();
            Rig.Play(0.1f);
            // The left operand is read before the assignment on the right, so this compares the
            // previous text with the new one and keeps the new one for the next effect.
            Assert.True(now != (now = Passes()), $"'{name}' shows nothing.");
        }
        Rig.Spar([Golem]);
        Assert.Equal(before, Passes());
    }

    /// <summary>
    /// One entry for each renderer: the drawn numbers that it has, then five of its properties. It
    /// is the presence of a number that counts and not its value, so a number left behind on a
    /// model makes the text differ; "rim True True False 0 1" is not "True True False 0 1".
    /// </summary>
    private static string LookOf(ModelData model) => string.Join(' ', model.usedMeshRenderer_.SelectMany(static body => drawn.Where(body.HasNumber)
        .Append($"{body.Enabled} {body.CastsShadow} {body.Lifted} {body.Ghosts.Count} {body.Tint.A}")));

    private static string Passes()
    {
        List<string> seen = [];
        // Passes without any amount are left out, so one that runs with no effect does not count
        // as a trace. The order of the others is part of the text.
        foreach (var pass in ScreenPass.Running)
            if (pass.Amount > 0) seen.Add($"{pass.GetType().Name} {pass.Kind}");
        return string.Join(' ', seen);
    }
}
