using System.Diagnostics.CodeAnalysis;

namespace Server;

/// <summary>Ends a request with a result code and undoes all that it has done.</summary>
public sealed class RefusedException(int code, Response? answer = null) : Exception($"refused with {ResultCode.GetName(code) ?? code.ToString()}")
{
    public int Code => code;

    public Response? Answer => answer;
}

/// <summary>In reach everywhere in the server, by their bare names.</summary>
public static class Refusals
{
    /// <summary>To be thrown, with an answer if the client reads fields of the refusal.</summary>
    public static RefusedException Refuse(int code, Response? answer = null) => new(code, answer);

    public static void Require([DoesNotReturnIf(false)] bool condition, int code = ResultCode.InvalidParameter)
    {
        if (!condition) throw Refuse(code);
    }
}
