using Host;

[Pending("the battle's sprite lists")]
public static class BattleSprites
{
    [Pending("the battle's sprite lists")]
    public static void Clear() => Pending.Note();
}
