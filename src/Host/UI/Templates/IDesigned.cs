namespace Host;

/// <summary>
/// For what really is a picture, such as a map, a board or a card; all else has an <see cref="ILook"/>.
/// A class that gives the elements of its template their places and looks itself, once, after they were made.
/// Lists and parts of other classes that lie in it follow their own rules in the size that they got.
/// </summary>
public interface IDesigned
{
    void Design();
}
