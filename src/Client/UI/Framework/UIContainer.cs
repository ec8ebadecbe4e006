/// <summary>
/// Declares an empty class that adds no members of its own.
/// </summary>
public class UIContainer;
