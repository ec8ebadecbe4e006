using Host;
using Qel.Events.Item;
using Qel.Shared;
using QelNotify;
using static Kit;
using ItemLogic = Qel.Logics.Item;

/// <summary>Offers to make a missing material from others, in one chained craft.</summary>
public abstract class AutoFillPopup : UIBase, ILook
{
    private const int Question = 1051012;
    private const float SceneHeight = 306, AboveCards = 34, BelowArrow = 10;

    /// <summary>Who makes it.</summary>
    protected abstract WorkScene.Trade Trade { get; }

    /// <summary>What a side needs beyond its cards, in cards, so that the arrow stands as far from both.</summary>
    private const float Beside = 0.4f;

    [Ui] protected MaterialCards materials_, results_;
    [Ui] protected PriceTag price_;
    [Ui] private LayoutElement takes_, makes_;
    [Ui] private ToggleBG makeLook_;
    private Cost[] taken_ = [];
    private RequestComposeInfo requestInfo_;

    /// <summary>What the player hears while materials are short; 0 where the craft makes them on its way.</summary>
    protected virtual int ShortageText => 0;

    private bool LacksMaterials => ShortageText > 0 && taken_.Any(static item => GrowthCards.Held(item.Code) < item.Count);

    Box ILook.Look() => Popup(PopupSize.Medium, Title("AutoFillPopup.title"), OnCancel,
        WorkScene.Behind(
            Row(
                    Side("AutoFillPopup.takes", MaterialCards.Standing(out materials_)).As(out takes_),
                    Column(Picture("next", 48), new Box("below").Height(BelowArrow)).Flush().Center().Hug(),
                    Side("AutoFillPopup.makes", MaterialCards.Standing(out results_)).As(out makes_)
                )
                .Pad(14, 10),
            Trade
        ).Height(SceneHeight),
        Buttons(CostButton(out price_, OnConfirm, "AutoFillPopup.make").Dimmable(out makeLook_)));

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<UserInforefresh>(_ => ShowWhetherPossible());
        Listen<ItemEvent>(_ => ShowWhetherPossible());
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        base.OnHideUI();
    }

    protected void Show(IEnumerable<Cost> taken, IEnumerable<Cost> made, long gold, RequestComposeInfo request)
    {
        Cost[] from = [.. taken], to = [.. made];
        taken_ = from;
        materials_.ShowTaken(from);
        results_.ShowMade(to);
        (takes_.FlexibleWidth, makes_.FlexibleWidth) = (from.Length + Beside, to.Length + Beside);
        price_.Show(eResrouceType.Gold, gold);
        requestInfo_ = request;
        ShowWhetherPossible();
    }

    private void ShowWhetherPossible() => makeLook_.OnToggle(!LacksMaterials && !price_.IsShort);

    /// <summary>The cards are drawn larger than their place, and their names hang below.</summary>
    private static Box Side(Words title, Box cards) =>
        Column(
                Row(Row(Heading(title)).On("tooltip").Pad(18, 2).Hug()).Center(),
                new Box("above").Height(AboveCards),
                Row(cards.Hug()).Center(),
                Space()
            )
            .Tight()
            .Grow();

    public void OnCancel() => UIManager.CloseUI(this);

    public void OnConfirm()
    {
        if (LacksMaterials) Dialog.Note(ShortageText);
        else if (price_.IsShort) Dialog.Note(Texts.NoGold);
        else Dialog.Ask(Question, () => ItemLogic.instance.RequestItemAssembly(requestInfo_, OnCancel));
    }
}
