public partial class uEquipFilter : ISample
{
    /// <summary>
    /// Only the filter is given; the rest follows EquipFilterInfo's defaults.
    /// </summary>
    object ISample.Parameter() => new EquipFilterInfo { equipFilter_ = new(1, 3, 7, 0) };
}
