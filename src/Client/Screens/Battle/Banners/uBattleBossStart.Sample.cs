public partial class uBattleBossStart : ISample
{
    object ISample.Parameter() => new Param { bossName = "Mossback", bossTitle = "Keeper of the old road" };
}
