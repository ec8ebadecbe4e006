public partial class MapStage<T>
{
    /// <summary>
    /// These widths are read from MapScroll on each access; no copy is kept here.
    /// </summary>
    public float ScreenWidth => MapScroll.ScreenWidth;
    public float worldWidth => MapScroll.WorldWidth;
    public float offsetWidth => MapScroll.OffsetWidth;
}
