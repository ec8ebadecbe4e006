using Host;

/// <summary>What is edited in a team before a battle.</summary>
[Pending("editing a team before a battle")]
public static class BattleEntryEnum
{
    public enum SlotType { None }
    public enum TeamEditType { None }
}
