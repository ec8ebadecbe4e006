/*
 * Holds two cards at all times and hides those without goods: one entry shows only the first card,
 * an empty list shows neither, and entries after the second are not shown.
 */
using Host;
using Qel.Shared;
using static Kit;

/// <summary>One card of goods, or two side by side.</summary>
public class uCashShop_Mileage : Component, ILook
{
    [Ui] private List<uContentsShop_Item> items_;

    Box ILook.Look() => Row(Several(out items_, 2));

    public void Init(List<int> goods)
    {
        foreach (var (i, card) in items_.Index())
        {
            card.SceneObject.SetActive(i < goods.Count);
            if (i < goods.Count) card.Init(goods[i]);
        }
    }
}
