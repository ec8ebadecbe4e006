using BattleSystem;

public partial class BattleSpiritManager
{
    public List<Qel.Objects.Hero> GetBattleHeroes() => Qel.Logics.Party.instance.GetPartyHeroObjectListOfDungeonType(BattleMode.Type);

    /// <summary>A spirit is in nobody's way.</summary>
    public bool IsCheckSpiritPosition(float x, float checkValue) => false;
}
