public partial class uRaid : ISample
{
    object? ISample.Parameter()
    {
        // Chooses boss 4 first, so the page has one to show.
        Qel.Logics.Raid.instance.SelectBoss(4);
        return null;
    }
}
