using BattleSystem;
using DesignConfig;
using Host;
using Qel;
using Qel.Shared;
using Rendering;

// While the player's side casts, the field is dark and only those who take part stand in front of it.
public abstract partial class CameraManager
{
    private const BattleActor.Team OwnSide = BattleActor.Team.My | BattleActor.Team.Spirit;

    // Who stands in the light of a cut-scene, whose rim a dark field has lit, and who has been made faint for a cut-scene.
    private readonly List<ModelData> ultimateActor_ = [], darkActor_ = [];
    private readonly List<ZORBattleObject> smoothFadeActor_ = [];

    // Those in a cut-scene have a layer of their own, and get the one back on which they were.
    private readonly List<(ZORBattleObject Unit, int Layer)> staged = [];

    private SceneObject screenDark_ = null!, screenDarkCircle_ = null!;
    private ZORBattleObject? casterObject_;

    /// <summary>Something else has the picture: skills neither darken it nor lift the dark.</summary>
    public bool DarkEffectLock { get; set; }

    public SceneObject ScreenDark => screenDark_;
    public bool isDarkScene => screenDarkCircle_.ActiveSelf ? DarkensCutscenes : screenDark_.ActiveSelf;

    private static bool IsDarkWanted => GameOptionManager.instance == null || GameOptionManager.instance.GameOption.showSkillDarkEffect_;
    private static bool DarkensCutscenes =>
        IsDarkWanted && BattleSkillConfig.Config.skillDarkEffectProperties.useUltimateCutSceneDarkEffect_;
    private static bool ShowsNeighbours => BattleSkillConfig.Config.ultimateSkillEventProperties.isNeighborActor_;

    public static void IForceDarkCircleOn(ZORBattleObject unit)
    {
        if (instance != null) instance.ForceDarkCircleOn(unit);
    }

    public static void IForceDarkCircleOff(ZORBattleObject? unit)
    {
        if (instance != null) instance.ForceDarkCircleOff(unit);
    }

    /// <summary>Each of the player's side who takes part is counted; the dark lifts when the last has finished.</summary>
    public void SetSkillDarkEffect(BattleActor caster, BattleActor target, bool isEnable, bool isCutscene)
    {
        if (isEnable) Darken(caster.Agent, target.Agent, target.IsTeam(OwnSide), isCutscene);
        else Lighten(caster.Agent, target.Agent, target.IsTeam(OwnSide), isCutscene);
    }

    /// <summary>Ends the darkness at once, whoever still takes part.</summary>
    public void RecoveryDarkEffect(ModelData? model)
    {
        ClearSkillDarkEffect();
        ShowFriends(true);
        ShowSurroundings(true);
        if (DarkEffectLock) return;
        if (model != null) RenderManager.RecoveryLayer(model);
        ClearDarkFilter();
    }

    public void ClearSkillDarkEffect() => Flag.Reset(eAdder.hero_skill_event);

    public void ClearDarkFilter()
    {
        screenDark_.SetActive(false);
        screenDarkCircle_.SetActive(false);
        foreach (var model in darkActor_) StopRim(model);
        darkActor_.Clear();
    }

    /// <summary>Everything is dark but a circle around the caster of an ultimate skill.</summary>
    public void ForceDarkCircleOn(ZORBattleObject unit)
    {
        if (DarkEffectLock) return;
        Show(eLayer.Enemy, false);
        if (!ultimateActor_.Contains(unit.ModelData)) ultimateActor_.Add(unit.ModelData);
        screenDark_.SetActive(false);
        if (!DarkensCutscenes) return;
        if (!ShowsNeighbours) ShowFriends(false);
        Stage(unit);
        RenderManager.ChangeLayer(unit.ModelData);
        screenDarkCircle_.SetActive(true);
    }

    public void ForceDarkCircleOff(ZORBattleObject? unit)
    {
        if (unit != null) ultimateActor_.Remove(unit.ModelData);
        ShowFriends(true);
        ShowSurroundings(true);
        foreach (var (actor, layer) in staged)
            if (actor != null) actor.SetLayerRecursively(layer);
        staged.Clear();
        foreach (var faint in smoothFadeActor_)
            if (faint != null) RenderManager.SetSeeThrough(faint.ModelData, 1);
        smoothFadeActor_.Clear();
        if (DarkEffectLock || !screenDarkCircle_.ActiveSelf) return;
        screenDarkCircle_.SetActive(false);
        screenDark_.SetActive(Flag.IsOn(eAdder.hero_skill_event));
    }

    /// <summary>Puts a unit on the layer that a cut-scene always shows, until the dark circle ends.</summary>
    public void Stage(ZORBattleObject unit)
    {
        if (ShowsNeighbours || unit.gameObject.Layer == (int)eLayer.Hero_Director) return;
        staged.Add((unit, unit.gameObject.Layer));
        unit.SetLayerRecursively((int)eLayer.Hero_Director);
    }

    private void AddCameraFilter()
    {
        screenDark_ = RenderManager.CreateCameraFilter(mainCamera_, FilterType.Dark);
        screenDarkCircle_ = RenderManager.CreateCameraFilter(mainCamera_, FilterType.DarkCircle);
    }

    protected static PrismatelType PictureFilter =>
        DungeonTable.table_.FindData(Qel.Logics.Dungeon.instance.BattleDungeonIndex)?.ePrismatelType ?? PrismatelType.None;

    private void Darken(ZORBattleObject caster, ZORBattleObject target, bool own, bool isCutscene)
    {
        if ((!DarkEffectLock || IsDarkWanted) && !smoothFadeActor_.Contains(target)) RenderManager.ChangeLayer(target.ModelData);
        if (own) Flag.On(eAdder.hero_skill_event);
        if (!Flag.IsOn(eAdder.hero_skill_event)) return;
        if (isCutscene)
        {
            ClearFieldFor(caster);
            return;
        }
        if (DarkEffectLock) return;
        if (own && RenderingConfig.Config is { isCasterRim_: true, rimElement_: { } rim } && Plays(target, "casting"))
        {
            target.gameObject.GetOrAddComponent<RimUpdater>().Run(rim, target.ModelData);
            darkActor_.Add(target.ModelData);
        }
        bool inCutscene = ultimateActor_.Count > 0;
        screenDarkCircle_.SetActive(inCutscene && DarkensCutscenes);
        screenDark_.SetActive(!inCutscene && IsDarkWanted);
    }

    private void Lighten(ZORBattleObject caster, ZORBattleObject target, bool own, bool isCutscene)
    {
        if (!DarkEffectLock && !smoothFadeActor_.Contains(target)) RenderManager.RecoveryLayer(target.ModelData);
        if (isCutscene)
        {
            ShowFriends(true);
            ShowSurroundings(true);
        }
        if (own && Flag.IsOn(eAdder.hero_skill_event)) Flag.Off(eAdder.hero_skill_event);
        if (!Flag.IsOn(eAdder.hero_skill_event))
        {
            if (!DarkEffectLock) ClearDarkFilter();
            ultimateActor_.Clear();
            casterObject_ = null;
        }
        if (own && RenderingConfig.Config.isCasterRim_ && (Plays(caster, "idle") || Plays(caster, "skill"))) StopRim(caster.ModelData);
    }

    private void ClearFieldFor(ZORBattleObject caster)
    {
        Show(eLayer.Environment, false);
        if (DarkensCutscenes)
        {
            if (!ShowsNeighbours) ShowFriends(false);
            Show(eLayer.Enemy, false);
            Stage(caster);
            if (!DarkEffectLock) screenDark_.SetActive(false);
        }
        casterObject_ = caster;
        if (smoothFadeActor_.Remove(caster)) RenderManager.SetSeeThrough(caster.ModelData, 1);
        if (BattleHeroManager.instance == null) return;
        foreach (var hero in BattleHeroManager.instance.AliveObjects)
        {
            if (hero == casterObject_ || ultimateActor_.Contains(hero.ModelData) || smoothFadeActor_.Contains(hero)) continue;
            RenderManager.SetSeeThrough(hero.ModelData, RenderingConfig.Config.occlusionHeroMinAlpha_);
            smoothFadeActor_.Add(hero);
        }
    }

    private void ShowFriends(bool seen)
    {
        Show(eLayer.Hero, seen);
        Show(eLayer.PVPHero, seen);
        Show(eLayer.Spirit, seen);
    }

    private void ShowSurroundings(bool seen)
    {
        Show(eLayer.Enemy, seen);
        Show(eLayer.Environment, seen);
    }

    private static bool Plays(ZORBattleObject unit, string word) =>
        unit.AnimPlayer.CurrentAniInfo.AniName.Contains(word, StringComparison.Ordinal);

    private static void StopRim(ModelData? model)
    {
        var rim = model != null ? model.GetComponentInParent<RimUpdater>(includeInactive: true) : null;
        if (rim != null) rim.Stop();
    }
}
