public partial class IconList
{
    /// <summary>
    /// Hands out the list's own repository under a second name.
    /// </summary>
    public Repository Dic => repository;
}
