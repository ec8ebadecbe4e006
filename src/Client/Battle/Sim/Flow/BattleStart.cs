/*
 * Brings a battle into view: packs effect textures, follows an object with the view, plays in the
 * screen, opens the start banner and lets living allies play their spawn animation. Present runs
 * this as a coroutine and ends only after WaitOutPause. The smaller steps can also be called alone
 * by kinds that open differently, as the contests do.
 */
using System.Collections;
using DesignConfig;
using Qel;
using Qel.Shared;

namespace BattleSystem.Actions.Game;

/// <summary>The battle is seen for the first time.</summary>
public class BattleStart() : GameAction(IDs.BattleStart)
{
    public override void OnBaseEnter() => QelNotify.BattleStart.TempInstance.BroadCast();

    protected static void PackEffects()
    {
        if (GlintAtlasManager.instance != null) GlintAtlasManager.instance.MakeGlintAtlasTexture();
    }

    protected static void ShowDamageGraph(uBattleMain hud)
    {
        // A world raid shows the graph whatever the setting says; other content needs the setting.
        if (Content == DungeonType.WorldRaid || GlobalPropertiesConfig.Config.battleDirectionProperties.showDPSGraph_)
            hud.BattleWorldRaid.Init();
    }

    /// <summary>Screen and banner come in and the party greets; scripted scenes may hold the battle after that.</summary>
    protected IEnumerator Present(ZORBattleObject? followed, bool withDamageGraph)
    {
        PackEffects();
        BattleScreens.Follow(followed);
        yield return null;
        var hud = BattleScreens.Hud;
        if (hud != null)
        {
            hud.PlayAnimation(uBattleMain.eUIAnimationType.AllShow);
            if (withDamageGraph) ShowDamageGraph(hud);
            ShowRepeatPanel(hud);
        }
        UIManager.OpenUI(eUIType.battle_Start);
        foreach (var actor in LivingAllies) actor.AniPlayer.Play(eAniPrefix.spawn);
        TellStep();
        yield return null;
        yield return WaitOutPause();
    }

    protected static void ShowRepeatPanel(UIBase window)
    {
        if (!Flag.IsOn(eFlag.continuousBattle) || !Flag.IsOn(eFlag.battle_retry)) return;
        // Hidden children are searched too, so an existing panel is used again and a second one is
        // made only if none is found.
        var panel = window.Window.GetComponentInChildren<uContinuousBattle>(includeInactive: true);
        if (panel == null) panel = UIManager.CreateUIObject<uContinuousBattle>(window.Window.Transform);
        if (panel != null) panel.Init();
    }
}
