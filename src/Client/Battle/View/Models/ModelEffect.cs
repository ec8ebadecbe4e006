using Host;

[Pending("effects that belong to a model")]
public class ModelEffect : QelScenelet
{
    [Set] public List<string> BattleEffectNames = [];
}
