namespace BattleSystem;

public interface IFixedTimeScaleCheckLogic
{
    bool Check(BattleActor battleActor);
    void Do(BattleActor battleActor);
}

/// <summary>What a unit looks at once in every frame, however fast or slow the battle runs.</summary>
public class FixedTimeScaleLogicChecker(BattleActor battleActor)
{
    private readonly List<IFixedTimeScaleCheckLogic> logics_ = [];

    public void AddLogic(IFixedTimeScaleCheckLogic logic) => logics_.Add(logic);

    public void Update()
    {
        foreach (var logic in logics_)
        {
            if (logic.Check(battleActor)) logic.Do(battleActor);
        }
    }
}
