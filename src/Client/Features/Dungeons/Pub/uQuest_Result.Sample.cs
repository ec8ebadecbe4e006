/*
 * Fills the window with mission 21, the ids of the whole hero list and two rewards.
 */
using Qel.Logics;
using Qel.Shared;

public partial class uQuest_Result : ISample
{
    void ISample.Fill() =>
        Init(
            new() { Id = 21, Heroes = [.. Qel.Logics.Hero.instance.HeroList.Select(static hero => hero.HeroId)] },
            new() { GameMoney = 12000, Dia = 20 }
        );
}
