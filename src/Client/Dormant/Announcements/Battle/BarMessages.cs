/*
 * Battle messages about crowd control and damage display. The payload lies in public members that
 * a sender fills before broadcasting.
 */
using QelMessenger;

namespace QelNotify.Battle;

public class AddCrowdControl : Messenger<AddCrowdControl>
{
    public ZORBattleObject? agent;
    public FSMachine.Condition? condition;

    protected override void OnReset()
    {
        agent = null;
        condition = null;
    }
}

public class InputCrowdControl : Messenger<InputCrowdControl>
{
    public ZORBattleObject? agent;
    public FSMachine.Condition? condition;

    protected override void OnReset()
    {
        agent = null;
        condition = null;
    }
}

public class DamagePlotterInfo : Messenger<DamagePlotterInfo>
{
    public float Hight { get; set; }
    public float PositionY { get; set; }

    /// <summary>
    /// Sets only the position; Hight goes out as it stands, which is 40 after a reset.
    /// </summary>
    public static void OnDamage(float y)
    {
        TempInstance.PositionY = y;
        TempInstance.BroadCast();
    }

    /// <summary>
    /// There is no initializer, so the 40 comes from here.
    /// </summary>
    protected override void OnReset() => Hight = 40;
}
