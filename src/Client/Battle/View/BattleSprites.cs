using Host;

[Pending("the battle's sprite lists")]
public static class BattleSprites
{
    [Pending("the battle's sprite lists")]
    public static void Clear() => Pending.Note();

    [Pending("the battle's sprite lists")]
    public static void LoadAsync(QelAsync? async)
    {
        Pending.Note();
        async?.Complete(null);
    }
}
