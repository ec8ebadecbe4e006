/// <summary>
/// An empty class with no state or behaviour of its own.
/// </summary>
public class UIContainer;
