using Qel.Shared;

public partial class uBattleMain : ISample
{
    void ISample.Fill()
    {
        stageName_.SetLevelString(DungeonTable.GetData(10101).DungeonName);
        currentViewType_.text = "1";
        FitStagePlate();
        var party = Qel.Logics.Party.instance.GetPartyHeroes(DungeonType.Normal).Select(Qel.Logics.Hero.instance.GetHero);
        foreach (var (place, hero) in party.OfType<Qel.Objects.Hero>().Take(heroInfoPos_.Count).Index())
        {
            if (place == heroInfos_.Count) heroInfos_.Add(HudLooks.Make<uBattleHero>(heroInfoPos_[place]));
            heroInfos_[place].ShowSample(hero, health: 1 - 0.17f * place, charge: 1 - 0.23f * place);
        }
    }
}
