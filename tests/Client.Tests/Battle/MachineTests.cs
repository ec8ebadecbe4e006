/*
 * Pins the order in which a Machine changes and updates its states, the life of its conditions,
 * and the delivery of events by a StageBattleServer. The test class is itself the machine's owner,
 * its condition factory and the server's event handler. States, conditions and handler write what
 * happens to them into the shared list seen, and the tests compare that list in order.
 */
using BattleSystem.Events;
using BattleSystem.Servers;
using FSMachine;

namespace Client.Tests.Battle;

/// <summary>The machine on which battles and units run, and the queue through which they are changed.</summary>
public class MachineTests : ClientWorld, IConditionFactory, IEventProc
{
    /// <summary>
    /// The ids double as behaviour: State refuses to be left when it is Stubborn and to be entered
    /// when it is Barred.
    /// </summary>
    private const int Open = 0, Stubborn = 1, Barred = 2;

    private readonly Machine machine = new();
    private readonly List<string> seen = [];

    public MachineTests()
    {
        machine.Setup(this, this);
        foreach (int id in (int[])[Open, Stubborn, Barred]) machine.Add(new State(id, seen));
        machine.SetDefaultAction(Open);
        // Making Open the default sets the machine going; clearing the list lets each test begin
        // with an empty one.
        seen.Clear();
    }

    [Fact]
    public void A_change_waits_for_the_update_and_force_overrules_only_the_state_that_is_left()
    {
        Assert.True(machine.DoAction(Stubborn));
        Assert.Empty(seen);
        // The accepted change is carried out here, and the new state gets its first update in the
        // same call.
        machine.Update(0.5f);
        Assert.Equal(["leave 0", "enter 1", "update 1"], seen);

        // Stubborn is the current state and refuses without force. Force does not help against
        // Barred, whose CanExecute is false. The last call passes both, and Prev and Current
        // change without an Update.
        Assert.False(machine.ImmediatelyAction(Open, null, force: false));
        Assert.False(machine.ImmediatelyAction(Barred, null, force: true));
        Assert.True(machine.ImmediatelyAction(Open, null, force: true));
        Assert.Equal((Stubborn, Open), (machine.Prev!.Id, machine.Current!.Id));
    }

    [Fact]
    public void A_state_is_updated_by_its_interval_and_not_while_a_pause_lasts()
    {
        var state = machine.Current!;
        state.UpdateTime = 0.25f;
        // Four steps of 0.125 make 0.5 seconds, which is two intervals of 0.25 and so two updates.
        // Pauses then add up: two set and one lifted leave one, so the following second counts
        // neither as an update nor as progress.
        for (int i = 0; i < 4; i++) machine.Update(0.125f);
        (state.Pause, state.Pause, state.Pause) = (true, true, false);
        machine.Update(1);
        Assert.Equal(["update 0", "update 0"], seen);
        Assert.Equal(0.5f, state.progressTime);
    }

    [Fact]
    public void Conditions_end_with_their_last_entity_and_leave_their_slot_to_the_next()
    {
        machine.ConditionOn(10, 1, 1f);
        machine.ConditionOn(11, 2, ConditionEntity.UnlimitTime);
        // Application takes nothing but a positive float, so null is refused, and the condition
        // made for it is destroyed at once.
        Assert.Null(machine.ConditionOn(12, 3, null));
        machine.StopUpdateCondition = true;
        // Five seconds would end the entity with key 1, which has one second to live, were the
        // updates not stopped.
        machine.UpdateConditions(5);
        Assert.True(machine.HasConditionEntity(1));

        machine.StopUpdateCondition = false;
        machine.UpdateConditions(200_000);
        machine.ConditionOn(13, 4, 1f);
        // Condition 10 went with its one entity, and 13 took its place ahead of 11, whose
        // unlimited time outlasted the 200,000 seconds.
        Assert.Equal([13, 11], machine.Conditions.Select(static condition => condition!.Id));
        Assert.Equal(["destroy 12", "time out 1", "destroy 10"], seen);
    }

    [Fact]
    public void The_server_delivers_in_order_what_is_asked_meanwhile_too_and_a_keyed_event_once()
    {
        var server = new StageBattleServer();
        server.Init(this);
        // Both hits bear the key 0.5, so the second is dropped, while the spawns have no key set
        // and both arrive.
        for (int i = 0; i < 2; i++)
        {
            var hit = BattleActorSkillAffect.Pop();
            (hit.key, hit.isIgnoreIFF) = (0.5, true);
            server.Request(hit);
            server.Request(BattleGameSpawnBattleMonster.Pop());
        }
        server.Update();
        // The damage is posted while the first event is being handled. It comes after everything
        // already queued, but still within the same Update.
        Assert.Equal(["BattleActorSkillAffect 0", "BattleGameSpawnBattleMonster 1", "BattleGameSpawnBattleMonster 2", "BattleActorDamage 0"], seen);
        // The flag set on the delivered hits must not show on an event that is popped later.
        Assert.False(BattleActorSkillAffect.Pop().isIgnoreIFF);
    }

    void IEventProc.OnBattleEventProc(Base evt)
    {
        seen.Add($"{evt.Id} {evt.battleActorGuid}");
        if (evt is BattleActorSkillAffect) GameServer.Post(BattleActorDamage.Pop());
    }

    Condition IConditionFactory.Create(Machine owner, int id)
    {
        var made = new Timed(id);
        made.Create(owner);
        return made;
    }

    void IConditionFactory.Destroy(Condition condition)
    {
        seen.Add("destroy " + condition.Id);
        condition.Destroy();
    }

    private sealed class State(int id, List<string> seen) : FSMachine.Action(id)
    {
        public override bool CanExecute() => Id != Barred;
        /// <summary>
        /// Id is the state's own and not the id handed in. Force is not looked at here, so
        /// overruling a refusal is left to the machine.
        /// </summary>
        public override bool OnTransaction(int id, bool force) => Id != Stubborn;
        public override void OnLeave() => seen.Add("leave " + Id);
        public override void OnUpdate(float deltaTime) => seen.Add("update " + Id);

        public override bool OnEnter(object? data)
        {
            seen.Add("enter " + Id);
            return true;
        }
    }

    /// <summary>
    /// Hands every call on to its entity list, which OnCreate has to make first.
    /// </summary>
    private sealed class Timed(int id) : Condition(id)
    {
        public override void OnCreate() => EntityList = new ConditionEntityList<Application>();
        public override void OnDestroy() => EntityList!.LeaveAll();
        public override bool OnEnter(int entityKey, object? data) => EntityList!.Enter(this, entityKey, data);
        public override void OnLeave(int entityKey) => EntityList!.Leave(entityKey);
        public override bool OnUpdate(float deltaTime) => EntityList!.Update(deltaTime);
    }

    private sealed class Application : ConditionEntity
    {
        /// <summary>
        /// The lifetime is stored as part of the check: 1f enters, while 0f, null or another type
        /// is refused.
        /// </summary>
        public override bool OnEnter(object? data) => data is float seconds && (LifeTime = seconds) > 0;
        public override void OnLeave() { }
        public override bool OnUpdate(float deltaTime) => true;
        /// <summary>
        /// Reaches the test's list through the owner that the constructor gave to Setup.
        /// </summary>
        public override void OnTimeOut() => ((MachineTests)Condition.Machine.Owner!).seen.Add("time out " + Key);
    }
}
