namespace Halvex;

/// <summary>A text on the wire is malformed.</summary>
public sealed class InvalidEncodingException : Exception
{
    public InvalidEncodingException() { }
    public InvalidEncodingException(string message) : base(message) { }
    public InvalidEncodingException(string message, Exception inner) : base(message, inner) { }
}

/// <summary>A pool has nothing left to lend.</summary>
public sealed class OutOfResourceException : Exception
{
    public OutOfResourceException() { }
    public OutOfResourceException(string message) : base(message) { }
    public OutOfResourceException(string message, Exception inner) : base(message, inner) { }
}
