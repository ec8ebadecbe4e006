// For developers: all that a hero has brought into the battle.
public partial class ZORBattleObject
{
    /// <summary>A place to look at each hero who enters; it writes nothing by itself.</summary>
    public void ShowHeroObjectLog() { }
}
