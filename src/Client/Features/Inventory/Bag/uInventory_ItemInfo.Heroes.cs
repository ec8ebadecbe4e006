using Qel.Scene;
using QelNotify;
using Hero = Qel.Objects.Hero;
using Item = Qel.Logics.Item;
using LimitType = Qel.Objects.Item.LimitType;

// Who is to wear the selected piece.
public partial class uInventory_ItemInfo
{
    public readonly record struct HeroSlot(Hero Hero, LimitType Limit);

    private const int NoHeroesText = 3817, ChooseHeroText = 1040017;

    private List<HeroSlot> listHeros_ = [];
    private long selectedHeroID_ = -1;

    public void OnEquip()
    {
        if (selectedHeroID_ < 0)
        {
            Dialog.Note(ChooseHeroText);
            return;
        }
        if (
            Item.instance.GetEquipItem(Screen.SelectEquipSerial) is not { } piece
            || Qel.Logics.Hero.instance.GetHero(selectedHeroID_) is not { } hero
        )
            return;
        if (Item.instance.GetWearRefusal(piece, hero) is { } refusal) Dialog.Note(refusal);
        else
            SceneManager.instance!.ChangeView(
                eMainViewType.HeroInfoView,
                new Qel.View.Action.HeroInfo.HeroInfoProperty(hero.HeroId, piece.Serial)
            );
    }

    /// <summary>Heroes who can wear the piece come first.</summary>
    private void ListHeroes()
    {
        listHeros_ = Item.instance.GetEquipItem(Screen.SelectEquipSerial) is not { } piece
            ? []
            :
            [
                .. Qel
                    .Logics.Hero.instance.HeroList.Select(hero => new HeroSlot(hero, Item.instance.GetLimitType(piece, hero)))
                    .OrderBy(static slot => slot.Limit),
            ];
        scroll_.Clear();
        scroll_.SetScrollSize(listHeros_.Count, false);
        scroll_.SetScrollPosition(0);
        SetTextNoItems(listHeros_.Count == 0 ? NoHeroesText : 0);
        SetButton();
        ShowChosenHero();
    }

    private void OnSelectHero(SelectDetailSlot message)
    {
        selectedHeroID_ = message.id;
        RefreshCards();
        ShowChosenHero();
    }

    private void ShowChosenHero() =>
        chosenHero_.text = Qel.Logics.Hero.instance.GetHero(selectedHeroID_)?.GetName() ?? ChooseHeroText.zorSystemString();
}
