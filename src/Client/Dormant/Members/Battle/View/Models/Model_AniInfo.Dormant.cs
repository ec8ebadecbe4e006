public partial class Model_AniInfo
{
    /// <summary>
    /// Twenty slices make one whole unit of time.
    /// </summary>
    public const float TimeSlice = 0.05f;
}
