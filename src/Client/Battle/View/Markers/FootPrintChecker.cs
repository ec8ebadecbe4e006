using Host;

/// <summary>Leaves prints below the feet of a running hero, in turn.</summary>
public class FootPrintChecker : QelScenelet
{
    private const float StepTime = 2;

    private BattleHero? hero_;
    private float delayTime_, leftFootTime_, rightFootTime_, effectScale_ = 1;

    /// <summary>Where the weather shows footprints, the hero leaves some from now on.</summary>
    public static void Follow(BattleHero hero)
    {
        if (WeatherManager.instance is { ShowFootPrint: true }) hero.GetOrAddComponent<FootPrintChecker>().SetData(hero, StepTime);
    }

    public void SetData(BattleHero hero, float delayTime)
    {
        (hero_, delayTime_, effectScale_) = (hero, delayTime, WeatherManager.instance!.FootPrintEffectScale);
        Stand();
    }

    protected override void OnFrame()
    {
        if (hero_ == null || hero_.CurrentAniType != eAniPrefix.run)
        {
            Stand();
            return;
        }
        Step(hero_, ref leftFootTime_, eModelBone.Bip001_L_Foot);
        Step(hero_, ref rightFootTime_, eModelBone.Bip001_R_Foot);
    }

    // The left foot then steps at once, the right one half a step later.
    private void Stand() => (leftFootTime_, rightFootTime_) = (delayTime_, delayTime_ / 2);

    private void Step(BattleHero hero, ref float time, eModelBone foot)
    {
        if ((time += QelTime.DeltaTime) < delayTime_) return;
        time -= delayTime_;
        if (GlintManager.instance is not { } effects) return;
        var place = hero.ModelData[foot].Position with { Y = hero.Transform.Position.Y };
        effects.SpawnEffectToPosAndRot(
            GlintManager.eEffectTag.RunIce,
            place,
            Angles.LookRotation(hero.Transform.Forward),
            effectScale_,
            null
        );
    }
}
