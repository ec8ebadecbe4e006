using System.Collections;
using Qel.Shared;

public partial class uHeroRewards : ISample
{
    void ISample.Fill()
    {
        foreach (var hero in Qel.Logics.Hero.instance.GetCatalogHeroList().Take(CardTable.MaxCard))
            table_.Take().Init(new() { Id = hero, Unit = hero, Evolve = 2 }, TreasureType.Hero, isAlone: false);
        StartTask(ShowSome());
        treasureTableIndex_ = TreasureTable.table_.Values[0].Index;
        closeBtn_.SetActive(true);
        SetRebuyButton();
    }

    private IEnumerator ShowSome()
    {
        yield return table_.Spread();
        foreach (var card in table_.Cards.Take(4)) card.FlipCard(uHeroRewards_CardSlot.FlipState.FullFlip, false);
    }
}
