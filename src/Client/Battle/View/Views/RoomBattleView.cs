/*
 * Runs a battle for a room's players from loading to teardown. OnEnter clears the old battle
 * state, gathers the heroes' assets and whatever AddOthers contributes in one batch, and loads it
 * with two battle UIs. A derived view can then call Start, which builds the game through Begin and
 * holds its task until the battle is ready or given up.
 */
using System.Collections;
using BattleSystem;
using BattleSystem.Servers;
using Rendering;

namespace Qel.View.Action;

/// <summary>A battle in a room, whose players are known before the scene opens.</summary>
public abstract class RoomBattleView : BattleViewAction
{
    protected RoomBattleView(ViewSystem viewSystem, eMainViewType viewType) : base(viewSystem, viewType) => renderType = ZoneType.Game;

    protected static bool IsSimulator => Logics.Battle.instance.SimulatorID == Logics.User.MyId;

    public override IEnumerator OnEnter(object? data)
    {
        Logics.Battle.CleanUp();
        var batch = CreateLevelBatch();
        List<int> summons = [];
        // One list collects the summons of the heroes and then goes to AddOthers, so an override
        // can load those units as well.
        foreach (int hero in Logics.Battle.instance.GetHeroList()) AddCharacterAssetToBatch(batch, hero, summons);
        AddOthers(batch, summons);
        yield return Load(batch, data, eUIType.battle_mainUI, eUIType.battle_SkillTooltip);
    }

    public override void OnDestroy()
    {
        Logics.Battle.instance.ClearPlayerData();
        if (BattleGame != null && QelTime.instance != null) QelTime.instance.ResetStageTime();
        base.OnDestroy();
    }

    /// <summary>Units besides the heroes.</summary>
    protected virtual void AddOthers(QelResources.Batch batch, List<int> summons) { }

    protected TGame Begin<TGame>(bool isMaster) where TGame : BattleGame, new()
    {
        InitBattle<TGame, MultiplayBattleServer>();
        ResetTouches();
        BattleServer!.MasterServer = isMaster;
        return (TGame)BattleGame!;
    }

    /// <summary>Keeps the loading screen up until all members have loaded, or the room is lost.</summary>
    protected IEnumerator Start<TGame>(bool isMaster) where TGame : StageBattleGame, new()
    {
        var game = Begin<TGame>(isMaster);
        // A machine without a current action fails the pattern, so the wait goes on; a step past
        // BattleReady ends it too.
        while (
            game != null
            && game.Machine.Current is not { Id: >= BattleSystem.Actions.Game.IDs.BattleReady }
            && !game.IsAbandoned
            && !IsRoomLost
        )
            yield return null;
    }

    /// <summary>
    /// A forced exit counts alone, the redirector's state only while NewNetworkServer is set.
    /// </summary>
    private static bool IsRoomLost =>
        Flags.MultiplayGame.Instance.forceExit || Logics.Multiplay.NewNetworkServer && !QelRedirector.IsPlay(eRedirect.multiGame);
}
