namespace Host;

/// <summary>
/// A window, slot or panel that says what it looks like as nested boxes. It is asked once, for its template; the marked
/// fields that it fills on the way are those of each copy afterwards.
/// </summary>
public interface ILook
{
    Box Look();
}
