using Host;
using Qel.Shared;

/// <summary>Base of the components that give a small item card its meaning in the entry screens.</summary>
public abstract class EntryCard : Component
{
    private const string CountName = "amount";

    protected uItemCard itemSlot_ => GetComponent<uItemCard>()!;

    /// <summary>A new small card with that component.</summary>
    public static T Make<T>(Transform parent) where T : Component, new()
    {
        var card = uItemCard.CreateUI(parent, uItemCard.Size.Small)!.SceneObject;
        if (parent.GetComponent<LayoutGroup>() == null) card.Rect.Fill();
        return card.AddComponent<T>();
    }

    /// <summary>Without a count, or for equipment, none is written.</summary>
    public static void ShowItem(uItemCard card, ItemTable item, int? count)
    {
        bool isEquipment = item.eItemType == ItemType.Equipment;
        if (isEquipment) uItemCardFunc.InitEquipItem(card, item, item.Seal);
        else uItemCardFunc.InitItem(card, item.Index, 0);
        card.SetCountTextObject(false);
        if (!isEquipment && count is not null) card.SetStars(0);
        CountOn(card).Content = isEquipment || count is null ? "" : Utill.GetShortString(count.Value);
    }

    public abstract void OnClick();

    /// <summary>A code below 1 hides the card.</summary>
    protected bool ShowIfAny(int code)
    {
        SceneObject.SetActive(code > 0);
        itemSlot_.onClick_ = OnClick;
        return code > 0;
    }

    /// <summary>The card's own count shrinks with it, and these cards are small.</summary>
    protected static Text CountOn(uItemCard card)
    {
        if (card.Transform.Find(CountName) is { } known) return known.GetComponent<Text>()!;
        var label = Looks.Edge(
            Looks.Write(
                Theme.Write(card.SceneObject, CountName, TextRole.Label),
                TextRole.Label,
                (float)Letters.Small,
                Alignment.LowerRight
            )
        );
        label.Fill(card.SceneObject, 0, 0, 4, 3);
        return label;
    }
}
