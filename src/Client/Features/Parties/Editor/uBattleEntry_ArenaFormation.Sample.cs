public partial class uBattleEntry_ArenaFormation : ISample
{
    void ISample.Fill() => Meet(new() { NickName = "Nightingale" });
}
