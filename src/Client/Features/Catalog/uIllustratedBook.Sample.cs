public partial class uIllustratedBook : ISample
{
    void ISample.Fill()
    {
        // SetBaseUI takes its title from the type stored here.
        Init(eIllustratedBookType.Item, 0, 0);
        SetBaseUI();
    }
}
