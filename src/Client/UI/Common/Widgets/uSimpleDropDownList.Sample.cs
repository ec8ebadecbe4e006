public partial class uSimpleDropDownList : ISample
{
    void ISample.Fill()
    {
        ClearDropDownItem();
        foreach (int way in (ReadOnlySpan<int>)[MarketWidgets.HeroesText, Texts.Equipment, Texts.Consumables])
            AddDropDownItem(way.zorSystemString(), null);
        InitDropDownItem();
        dropdown_.Open();
    }
}
