/*
 * Replaces the guild's parties with four samples and shows the list; a single slot fills itself
 * from such a sample too.
 */
using Qel.Logics;

public partial class uRaidPartyList : ISample
{
    void ISample.Fill()
    {
        Guild.instance.Parties.Clear();
        for (int i = 0; i < 4; i++) Guild.instance.Parties.Add(uRaidPartySlot.Sample);
        Show();
    }
}

public partial class uRaidPartySlot : ISample
{
    void ISample.Fill() => Init(Sample);
}
