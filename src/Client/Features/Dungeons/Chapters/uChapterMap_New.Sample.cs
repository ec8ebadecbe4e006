public partial class uChapterMap_New : ISample
{
    /// <summary>
    /// The negative chapter makes Init look it up from stage 10104.
    /// </summary>
    void ISample.Fill() => Init(-1, 10104);
}
