/*
 * Script steps that change what the player sees in a battle: screen colour, scenery, effects and
 * interface. DoAction applies the settings held in public fields, and steps that take time hand a
 * task to Await. Scenery steps look up their object through SceneryAction.Node, which returns null
 * for an empty or unknown name. Effect steps share what they spawn through the pack, so an effect
 * has to be spawned before a despawn with the same tag and prefab name can find it.
 */
using System.Numerics;
using BattleSystem;
using Host;
using QelNotify;
using QelNotify.Battle;
using Rendering;

namespace Qel.GameTrigger.Battle;

/// <summary>Darkens the field around the units, or brings it back, with a wipe.</summary>
public sealed class ScreenEffectAction : GameAction
{
    public bool isOn;
    public Color effectColor = Color.Black;
    public float time = 0.5f;

    protected override void DoAction()
    {
        // The wipe runs inversely when isOn is false, so one pass serves both directions.
        RenderAgent.Pass<ScreenDirection>().Run(time, inverse: !isOn);
        // Each tick counts as 1 against a wait of float.Epsilon, so the first tick uses it up,
        // whatever the frame time. Layers and filter thus change just after the wipe has started.
        Await(Then(Seconds(float.Epsilon, static () => 1), Change));
    }

    private void Change()
    {
        foreach (var actor in BattleGame.Instance!.BattleActorAgent.Actors.Values)
        {
            if (isOn) RenderManager.ChangeLayer(actor.Agent.ModelData);
            else RenderManager.RecoveryLayer(actor.Agent.ModelData);
        }
        if (isOn) RenderManager.ForceCameraFilterOn(effectColor);
        else RenderManager.ForceCameraFilterOff();
        if (CameraManager.instance != null) CameraManager.instance.DarkEffectLock = isOn;
    }
}

public sealed class FadeInOutAction : GameAction
{
    public Color color_ = Color.White;
    public float durationTime_ = 1;
    public bool isFadeIn_;

    protected override void DoAction()
    {
        // All three values go in before BroadCast, or what TempInstance held from an earlier use
        // would go out with the message.
        var fade = FadeInOut.TempInstance;
        (fade.fadeIn, fade.time, fade.color) = (isFadeIn_, durationTime_, color_);
        fade.BroadCast();
    }
}

public sealed class EnableFadeInOutAction : GameAction
{
    public float durationTime = 0.8f;
    public bool inverse = true;

    protected override void DoAction() => RenderManager.EnableFadeInOut(durationTime, inverse, Color.Black, isRemain: false);
}

public sealed class FillScreenColor : GameAction
{
    public Color color_ = Color.White;
    public bool doEmpty_;

    protected override void DoAction()
    {
        if (doEmpty_) RenderManager.EmptyScreenColor();
        else RenderManager.FillScreenColor(color_);
    }
}

/// <summary>Changes something of the scene that it finds by its name.</summary>
public abstract class SceneryAction : GameAction
{
    /// <summary>Finds objects that are switched off too.</summary>
    protected static SceneObject? Node(string name) => name.Length == 0 ? null
        : Scenes.Walk().FirstOrDefault(node => node.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
}

/// <summary>One dress of a place dissolves into another, or back.</summary>
public sealed class MapDissolveAction : SceneryAction
{
    public string originMap = "", addMap = "", hideObject = "";
    public bool show;
    public float time = 2;

    protected override void DoAction()
    {
        // Both places need a DirectionDissolveAgent, or neither dissolves. The step still waits,
        // and OnFinish still brings addMap to its final state.
        if (AgentOf(originMap) is { } origin && AgentOf(addMap) is { } added)
        {
            // Node also finds objects that are off, so addMap may start that way and has to be on
            // to be seen dissolving.
            added.SceneObject.SetActive(true);
            (origin.type_, added.type_) = show
                ? (DissolveElement.Type.FadeOut, DissolveElement.Type.FadeIn)
                : (DissolveElement.Type.FadeIn, DissolveElement.Type.FadeOut);
            (origin.cycleTime_, origin.link_) = (time, added);
            // Only origin is run, with added handed over as its link_, so types, time and link
            // must be set by now.
            origin.Run();
        }
        // Hidden before the dissolve but shown again only in OnFinish, so the object is out of
        // sight during the dissolve in both directions.
        if (show && Node(hideObject) is { } hidden) hidden.SetActive(false);
        Await(Seconds(time, static () => Clock.Delta));
    }

    protected override void OnFinish()
    {
        // With show false the added place has just faded out and is switched off; with show true
        // it stays on.
        if (Node(addMap) is { } added) added.SetActive(show);
        if (!show && Node(hideObject) is { } hidden) hidden.SetActive(true);
    }

    private static DirectionDissolveAgent? AgentOf(string map) =>
        Node(map) is { } node ? node.GetComponent<DirectionDissolveAgent>() : null;
}

public sealed class GameObjectActiveAction : SceneryAction
{
    public string gameObjectName = "";
    public bool isActive;

    protected override void DoAction()
    {
        if (Node(gameObjectName) is { } node) node.SetActive(isActive);
    }
}

public sealed class AnimationAction : SceneryAction
{
    public string gameObjectName = "", animationName = "";

    protected override void DoAction()
    {
        // Node returns inactive objects as well, so this check leaves them alone.
        if (Node(gameObjectName) is { ActiveInHierarchy: true } node && node.GetComponent<Animator>() is { } animator)
            animator.Play(animationName);
    }
}

public abstract class EffectAction : GameAction
{
    public string tag = "", prefabName = "";

    /// <summary>
    /// Spawn and despawn meet at this key: Hero1_glow for tag Hero1 and prefab glow, or _glow
    /// without a tag.
    /// </summary>
    protected string Key => $"{tag}_{prefabName}";
}

/// <summary>Plays an effect on a unit, or without a tag at a point of the world.</summary>
public sealed class EffectSpawnAction : EffectAction
{
    public bool isStuckOnCharacter;
    public Vector3 offSet;
    public eModelBone bone;

    protected override void DoAction()
    {
        // Without a tag InSlot returns no units, so the loop below adds nothing to this one
        // effect.
        if (tag.Length == 0) GlintManager.instance!.SpawnEffectToPosition(prefabName, offSet, 1, Keep);
        foreach (var unit in UnitTags.InSlot(tag))
            GlintManager.SpawnEffectWithOption(
                unit.ModelData,
                1,
                prefabName,
                isStuckOnCharacter,
                bone,
                offSet,
                Vector3.Zero,
                1,
                Keep
            );
    }

    /// <summary>
    /// Stored in the pack because the despawn is a separate action with no other link to the
    /// effect.
    /// </summary>
    private void Keep(ZORGlint effect) => Pack.SetTriggerData(Key, effect);
}

public sealed class EffectDespawnAction : EffectAction
{
    protected override void DoAction()
    {
        ZORGlint.SafeDeActive(Pack.GetTriggerData(Key) as ZORGlint, despawn: true);
        // Cleared so that a later despawn with the same key doesn't reach for an effect already
        // given back.
        Pack.SetTriggerData(Key, null);
    }
}

public sealed class BattleUIAnimationAction : GameAction
{
    public uBattleMain.eUIAnimationType type_;

    protected override void DoAction()
    {
        PlayBattleUIAnimation.OnPlayAnimation(type_);
        // Hiding the whole interface also lifts the dark effect from the actors; other types end
        // here.
        if (type_ != uBattleMain.eUIAnimationType.AllHide || CameraManager.instance == null) return;
        foreach (var actor in BattleGame.Instance!.BattleActorAgent.Actors.Values)
            BattleSystem.Actions.Actor.ActionUtil.RecoveryDarkEffect(actor.Agent);
    }
}

public sealed class BattleUIRightTopAction : GameAction
{
    public uBattleMain.UIVisible visibleFlag;

    protected override void DoAction()
    {
        if (UIManager.GetUI<uBattleMain>(eUIType.battle_mainUI) is { IsOpen: true } hud) hud.SetRightTopMenu(visibleFlag);
    }
}

public sealed class BattleTitleAction : GameAction
{
    public int stringIndex;

    protected override void DoAction()
    {
        if (UIManager.GetUI<uBattleStart>(eUIType.battle_Start) is not { IsOpen: true } banner) return;
        banner.SetNameString(stringIndex.zorLevelString());
        banner.Show();
    }
}

public sealed class BossNameUIAction : GameAction
{
    protected override void DoAction()
    {
        // The list pattern takes the last unit tagged Boss and needs its skin table, or no window
        // opens. InSlot doesn't leave out the dead.
        if (UnitTags.InSlot(UnitTags.Boss) is not [.., { SkinTable: { } skin } boss] || UIManager.instance == null) return;
        // The texts are compared after the lookup: if both read the same, the title stays empty
        // and isn't shown twice.
        var (name, title) = (boss.GetName().zorLevelString(), skin.Title.zorLevelString());
        UIManager.OpenUI(
            eUIType.battle_BossStart,
            new uBattleBossStart.Param
            {
                bossName = name,
                bossTitle = title == name ? "" : title,
                skin = skin.Index,
            }
        );
    }
}
