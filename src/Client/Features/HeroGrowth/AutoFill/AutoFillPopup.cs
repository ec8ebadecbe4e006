using Host;
using Qel.Shared;
using static Kit;
using ItemLogic = Qel.Logics.Item;

/// <summary>Offers to make a missing material from others, in one chained craft.</summary>
public abstract class AutoFillPopup : UIBase, ILook
{
    private const int Question = 1051012;
    private const float NamesHeight = 30, NameGap = 22;

    [Ui] protected MaterialCards materials_, results_;
    [Ui] protected PriceTag price_;
    private RequestComposeInfo requestInfo_;

    /// <summary>What the player hears while materials are short; 0 where the craft makes them on its way.</summary>
    protected virtual int ShortageText => 0;

    Box ILook.Look() => Popup(PopupSize.Medium, Title("AutoFillPopup.title"), OnCancel,
        ForgeScene.Behind(
            Row(
                    Column(Heading("AutoFillPopup.takes").Edged().Center(), MaterialCards.Spread(out materials_, NameGap), Names())
                        .Aligned(Alignment.UpperCenter),
                    Picture("next", 44),
                    Column(Heading("AutoFillPopup.makes").Edged().Center(), MaterialCards.Spread(out results_, NameGap), Names())
                        .Aligned(Alignment.UpperCenter)
                )
                .Pad(20, 26)
        ),
        Buttons(CostButton(out price_, OnConfirm, "AutoFillPopup.make")));

    protected void Show(IEnumerable<Cost> taken, IEnumerable<Cost> made, long gold, RequestComposeInfo request)
    {
        materials_.ShowTaken(taken);
        results_.ShowMade(made);
        price_.Show(eResrouceType.Gold, gold);
        requestInfo_ = request;
    }

    /// <summary>They hang below the cards.</summary>
    private static Box Names() => new Box("names").Height(NamesHeight);

    public void OnCancel() => UIManager.CloseUI(this);

    public void OnConfirm()
    {
        if (materials_.IsShort && ShortageText > 0) Dialog.Note(ShortageText);
        else if (price_.IsShort) Dialog.Note(Texts.NoGold);
        else Dialog.Ask(Question, () => ItemLogic.instance.RequestItemAssembly(requestInfo_, OnCancel));
    }
}
