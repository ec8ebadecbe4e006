/*
 * Reports the state of a multiplayer room, its users and its invitations. No class here has a
 * static sender, so callers fill the public fields before the broadcast.
 */
using Qel.Shared;
using QelMessenger;

namespace QelNotify;

public class MultiPlayGameStart : Messenger<MultiPlayGameStart>;

public class MultiplayChangeRoomState : Messenger<MultiplayChangeRoomState>
{
    public byte beforeState;
    public byte roomState;

    protected override void OnReset() => beforeState = roomState = 0;
}

public class MultiplayChangeState : Messenger<MultiplayChangeState>
{
    public List<UserMultiplayState>? userMultiplayState;

    /// <summary>
    /// Puts a new empty list in place instead of clearing the old one, so a list that the sender
    /// passed in stays intact.
    /// </summary>
    protected override void OnReset() => userMultiplayState = [];
}

/// <summary>Only ever reset; invitations come as <see cref="MultiplayMatchingDone"/>.</summary>
public class MultiplayInvitation : Messenger<MultiplayInvitation>
{
    /// <summary>
    /// Written with its namespace because the plain name would mean this message class, not the
    /// shared type.
    /// </summary>
    public Qel.Shared.MultiplayInvitation? matchingData;

    protected override void OnReset() => matchingData = null;
}

/// <summary>A room is ready, or somebody invites the player.</summary>
public class MultiplayMatchingDone : Messenger<MultiplayMatchingDone>
{
    public Qel.Shared.MultiplayInvitation? matchingData;

    protected override void OnReset() => matchingData = null;
}

public class UserPartyMatchResult : Messenger<UserPartyMatchResult>;
