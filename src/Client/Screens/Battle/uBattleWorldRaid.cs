using Host;

[Pending("what each hero has dealt so far")]
public class uBattleWorldRaid : QelScenelet
{
    [Pending("what each hero has dealt so far")]
    public void Init() => Pending.Note();

    [Pending("the damage of a guild raid")]
    public void InitGuildRaid() => Pending.Note();
}
