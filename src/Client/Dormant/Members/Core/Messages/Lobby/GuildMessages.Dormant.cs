/*
 * Raises the EditEmblemColor guild event through OnGuildEvent, passing the parameter on unchanged.
 */
namespace QelNotify.Lobby;

public partial class GuildEvent
{
    public static void OnEditEmblemColor(object? param) => OnGuildEvent(EventType.EditEmblemColor, param);
}
