using Halvex;

namespace Qel.Shared;

/// <summary>The rules about records that client and servers share.</summary>
public static partial class SharedExtensions
{
    public static List<T> Copy<T>(this List<T> list) => [.. list];

    /// <summary>Addresses an answer to whoever sent the request.</summary>
    public static T InResponseOf<T>(this T response, Request request) where T : Response
    {
        Extensions.InResponseOf(response, request);
        if (request.UserId != 0)
            response.UserId = request.UserId;
        return response;
    }
}
