/*
 * Puts a mission into slot 0, opens its details and picks the first hero; Init must come first, as
 * it fills the list.
 */
using Qel.Logics;

public partial class uQuest_Details : ISample
{
    void ISample.Fill()
    {
        PubMission.instance.SetMission(0, new() { Id = 21, GroupId = 1 });
        Init(PubMission.instance.GetMission(0), 0);
        JoinToQuest(heroes_[0].HeroId);
    }
}
