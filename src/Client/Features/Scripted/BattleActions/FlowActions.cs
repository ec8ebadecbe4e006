/*
 * Pauses and resumes a battle, and leads from one dungeon into the next. GamePauseAction sets the
 * pause flags in Init, before its own turn comes; DoAction then adjusts the battle speed and waits
 * while CheckFinish brings the actors to rest or back to fighting, and OnFinish sets whether their
 * conditions go on updating. The speed is kept in the pack under GameSpeed, where the pausing
 * action writes it and the resuming one reads it. NextDungeonAction loads masteries, readies the
 * dungeon and starts the battle, or falls back to the town.
 */
using System.Collections;
using BattleSystem;
using DesignConfig;
using Qel.Helpers;
using Qel.Shared;
using QelNotify.Battle;
using ActorTag = BattleSystem.Tags.Actor.IDs;
using Move = BattleSystem.Actions.Actor.IDs;
using Step = BattleSystem.Actions.Game.IDs;

namespace Qel.GameTrigger.Battle;

/// <summary>Holds the fight, or the whole clock, until another lets it go on.</summary>
public sealed class GamePauseAction : GameAction
{
    /// <summary>Whether the battle ran fast before a story slowed it down.</summary>
    public const string GameSpeed = "GameSpeed";

    private const float FirstPass = 0.05f;
    /// <summary>
    /// Counts frames, so an actor that never settles can't hold the pack for good.
    /// </summary>
    private const int MostPasses = 200;

    /// <summary>
    /// Moves that a resume leaves running, since a unit in one of them is already fighting again.
    /// </summary>
    private static readonly int[] striking =
    [
        Move.Attack,
        Move.PassiveSkill,
        Move.ActiveSkill,
        Move.UltimateSkill,
        Move.UltimateSkillEvent,
        Move.SkillCasting,
        Move.BattleMove,
    ];

    public bool pause_, isTimeScale_;

    private static BattleGame Game => BattleGame.Instance!;
    /// <summary>
    /// The null test comes first because Game assumes that a battle exists.
    /// </summary>
    private static bool IsFighting => BattleGame.Instance != null && Game.Machine.Current?.Id is Step.GroupStart or Step.GroupEnd;

    // At once, so that the step which has set it off already waits.
    public override void Init()
    {
        base.Init();
        Game.BattleInfo.BattlePause = pause_;
        // Stopping the whole clock needs none of the steps below: actors, locks and health bars
        // are left alone, and DoAction returns at once too.
        if (isTimeScale_)
        {
            Game.BattleInfo.BattlePauseScale = pause_;
            QelTime.instance!.SetGlobalTimeScale(pause_ ? 0 : BattleHelper.GetBattleSpeed());
            return;
        }
        // Unlocking comes before the RoundMove test and locking after it, so a resume during a
        // round move still frees the hero controls, while a pause there doesn't lock them.
        if (!pause_) Flag.Off(eFlag.battle_HeroUI_Lock);
        if (Game.Machine.IsInAction(Step.RoundMove)) return;
        if (pause_) Flag.On(eFlag.battle_HeroUI_Lock);
        HPBarShowEvent.TempInstance.show = !pause_;
        if (pause_ || IsFighting || Logics.Dungeon.instance.BattleDungeonType == DungeonType.Hero) HPBarShowEvent.TempInstance.BroadCast();
        if (IsFighting && pause_) QelTime.instance!.StopStageTime();
        else if (IsFighting) QelTime.instance!.StartStageTime();
    }

    protected override void DoAction()
    {
        if (isTimeScale_) return;
        if (Logics.Dungeon.instance is { IsScenario: true } or { BattleDungeonType: DungeonType.Hero })
        {
            // Noted before the speed is lowered in the next line. Only a resume that finds true
            // here makes the battle fast again.
            if (pause_) Pack.SetTriggerData(GameSpeed, BattleHelper.IsBattleSpeedFast());
            BattleHelper.SetBattleSpeed(!pause_ && Pack.GetTriggerData(GameSpeed) is true, isSave: false);
        }
        Await(CheckFinish());
    }

    protected override void OnFinish()
    {
        // A resume always lets conditions update again; a pause stops them only during GroupStart.
        if (BattleGame.Instance != null && (!pause_ || Game.Machine.IsInAction(Step.GroupStart)))
            Game.ForeachAliveActors(actor => actor.Machine.StopUpdateCondition = pause_);
    }

    private IEnumerator CheckFinish()
    {
        yield return GameSeconds(FirstPass);
        for (int pass = 0; pass < MostPasses && IsFighting; pass++)
        {
            bool settled = true;
            // The operator &= doesn't short-circuit, and it mustn't: Unsettled also gives each
            // actor its order, so every one has to be visited even after one has proved unsettled.
            foreach (var actor in Game.BattleActorAgent.Actors.Values) settled &= !Unsettled(actor);
            if (settled) yield break;
            yield return null;
        }
    }

    /// <summary>Sends a unit that isn't there yet to standing still, or back to its fight.</summary>
    private bool Unsettled(BattleActor actor)
    {
        int wanted = pause_ ? Move.Idle : Move.BattleLogic, now = actor.Machine.Current?.Id ?? Move.None;
        // Spirits skip these checks and get the order on each pass, but the result below is false
        // for them, so they never prolong the wait.
        if (!actor.Agent.IsSpirit)
        {
            if (!UnitTags.IsAlive(actor.Agent) || !actor.Machine.Tag.IsOn((int)ActorTag.Battle)) return false;
            // A unit that already does what is wanted, or is in None or Dead, needs no order. The
            // striking test applies only to a resume, as && binds tighter than ||.
            if (now == wanted || now is Move.None or Move.Dead || !pause_ && striking.Contains(now)) return false;
            foreach (var type in BattleSkillConfig.Config.inGameSkillRemove.RemoveTypes) actor.Machine.ConditionOff((int)type);
        }
        actor.Sequence_DoAction(wanted);
        // True even though the order was just given, so the unit is looked at again in the next
        // frame.
        return !actor.Agent.IsSpirit;
    }
}

public sealed class NextDungeonAction : GameAction
{
    private const float Patience = 20;

    public int dungeonIndex;

    protected override void DoAction() => Await(NextDungeon());

    private IEnumerator NextDungeon()
    {
        // Turned true by the callback. If it is still false after the wait, both ways into battle
        // are skipped and the player goes to the town.
        bool known = false;
        Logics.Mastery.RequestMasterySkills(() => known = true);
        yield return Steps.WaitFor("The masteries", Patience, () => known);
        var row = DungeonTable.GetData(dungeonIndex);
        bool isIntro = row.eDungeonType is DungeonType.Intro or DungeonType.Intro_Raid;
        // Done before any change of scene, so the new scene finds its dungeon already chosen.
        Logics.Dungeon.instance.SetDungeonReady(row, isScenario: !isIntro);
        if (known && isIntro)
        {
            // Introductions load their map directly, without the GameStart request that other
            // dungeons need.
            var place = new GlobalPropertiesConfig.BattleLoadInfo { battleMap = row.DungeonResources.ToLowerInvariant() };
            Scene.SceneManager.instance!.ChangeScene(eScene.battle, eMainViewType.BattleScenarioView, place, ignoreSceneCheck: true);
            yield break;
        }
        if (known)
        {
            CheckConnectionCoroutine.Start(ProtocolLobby.GameStart, false);
            // The next battle ends this scene. One that is refused would leave the player in the dark.
            yield return Seconds(Patience, static () => Host.Clock.UnscaledDelta);
            // A transaction means that a change of scene is under way, which going to the lobby
            // would disturb.
            if (Scene.SceneManager.instance!.transaction) yield break;
        }
        Scene.SceneManager.instance!.ChangeScene(eScene.lobby, eMainViewType.TownView, null, ignoreSceneCheck: true);
    }
}
