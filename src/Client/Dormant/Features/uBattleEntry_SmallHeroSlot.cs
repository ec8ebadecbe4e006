/*
 * Create makes a small item card under the parent and adds this component to the same object,
 * which is why InitHero can fetch the card with GetComponent. The overload that takes an ID looks
 * the hero up and passes it on to the one that fills the card.
 */
using Host;
using Qel.Objects;

/// <summary>Lies on a small card and fills it with a hero.</summary>
public class uBattleEntry_SmallHeroSlot : QelScenelet
{
    public static uBattleEntry_SmallHeroSlot Create(Transform parent) =>
        uItemCard.CreateUI(parent, uItemCard.Size.Small)!.SceneObject.GetOrAddComponent<uBattleEntry_SmallHeroSlot>();

    public void Hide() => SceneObject.SetActive(false);

    public void InitHero(long heroID, bool isShowStar) => InitHero(Qel.Logics.Hero.instance.GetHero(heroID), isShowStar);

    public void InitHero(Hero? hero, bool isShowStar)
    {
        // No hero hides the card, and its old contents stay on it unseen.
        SceneObject.SetActive(hero is not null);
        if (hero is null) return;
        var card = GetComponent<uItemCard>()!;
        // Without stars, Evolve and Upgrade are passed as 0, while level and rank are still given.
        uItemCardFunc.InitHero(card, new Qel.Shared.HeroProfile
        {
            HeroId = hero.HeroId, Unit = hero.HeroUnit, Skin = hero.SkinItemIndex, Level = hero.Level, Rank = hero.Rank,
            Evolve = isShowStar ? hero.Evolve : 0, Upgrade = isShowStar ? hero.Upgrade : 0,
        });
    }
}
