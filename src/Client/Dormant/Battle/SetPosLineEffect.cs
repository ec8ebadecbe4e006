using System.Collections;
using Host;

/// <summary>A line from fixed points of the map to the boss, drawn once when he has come.</summary>
public class SetPosLineEffect : Component
{
    [Set] public SceneObject[] objs_ = [];
    [Set] public eModelBone targetBone_;

    protected override IEnumerator OnStartTask()
    {
        ZORBattleObject? boss;
        while (
            (
                boss = BattleMonsterManager.instance is { } monsters
                    ? monsters.AliveObjects.Find(static unit => unit is BattleMonster { IsBoss: true })
                    : null
            ) == null
        )
            yield return null;
        if (GetComponent<LineRenderer>() is not { } line) yield break;
        line.Points.Clear();
        line.Points.AddRange([.. objs_.Select(static point => point.Transform.Position), boss.ModelData[targetBone_].Position]);
    }
}
