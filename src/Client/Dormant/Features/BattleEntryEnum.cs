/// <summary>For an announcement that no screen makes or hears; the party editor has kinds of its own.</summary>
public static class BattleEntryEnum
{
    public enum SlotType { None }
    public enum TeamEditType { None }
}
