using Qel;
using Qel.Shared;

/// <summary>Other players as chat, comments and rankings show them. Each is asked for once in a run.</summary>
public partial class UserProfileManager : QelSingleton<UserProfileManager>
{
    // Ids of players who don't exist
    private const int DummyUserID1 = int.MaxValue, DummyUserID3 = int.MaxValue - 2;
    private const int MostAtOnce = 200;

    private readonly Dictionary<long, UserProfile> userProfiles_ = [];

    public void SetUserProfile(UserProfile profile) => userProfiles_[profile.Id] = profile;

    /// <summary>What is known already, without asking the server.</summary>
    public UserProfile? GetUserProfile(long userID) =>
        userID == Qel.Logics.User.MyId ? Qel.Logics.User.instance.Profile : userProfiles_.GetValueOrDefault(userID);

    /// <summary>Calls back at once if the profile is known, else when it has come; not at all if it doesn't.</summary>
    public void GetUserProfile(long userID, Action<UserProfile>? callback)
    {
        if (GetUserProfile(userID) is { } known) callback?.Invoke(known);
        else if (userID is >= DummyUserID3 and <= DummyUserID1)
            ReceiveUserProfile(userID, new UserProfile { Id = userID, Nickname = $"DummyUser{DummyUserID1 + 1L - userID}" }, callback);
        else ClientCoroutine.Start(ProtocolLobby.RequestUserProfile, userID, callback);
    }

    public void ReceiveUserProfile(long userID, UserProfile profile, Action<UserProfile>? callback)
    {
        userProfiles_[userID] = profile;
        callback?.Invoke(profile);
    }

    /// <summary>Fetches several at once.</summary>
    public void SetUserProfiles(List<long>? userIDs, Action? callback)
    {
        if (userIDs is { Count: > 0 }) ClientCoroutine.Start(ProtocolLobby.RequestUserProfiles, userIDs, callback);
        else callback?.Invoke();
    }

    /// <summary>Fetches whoever has written and isn't known yet.</summary>
    public void SetUserProfiles(List<Qel.Objects.Chat.ChatMessage>? messages, Action? callback) => SetUserProfiles(
        messages
            ?.Select(static line => line.chatMessage.FromUserId)
            .Where(id => id != 0 && id != Qel.Logics.User.MyId && !userProfiles_.ContainsKey(id))
            .Distinct()
            .Take(MostAtOnce)
            .ToList(), callback);
}
