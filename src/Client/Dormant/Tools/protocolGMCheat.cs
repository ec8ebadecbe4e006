/// <summary>
/// An empty class, with neither members nor behaviour of its own.
/// </summary>
public class protocolGMCheat;
