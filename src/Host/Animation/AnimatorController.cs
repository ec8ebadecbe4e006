namespace Host;

/// <summary>The way in which a body moves: where an <see cref="Animator"/> finds the clips of its states.</summary>
/// <param name="Prefix">Empty when each body of that kind has a way of its own.</param>
public sealed record AnimatorController(string Name, string Prefix = "");
