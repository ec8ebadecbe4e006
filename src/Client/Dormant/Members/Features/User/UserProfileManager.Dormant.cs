/*
 * Hands out the manager's own dictionary, so a caller's changes reach the manager.
 */
using Qel.Shared;

public partial class UserProfileManager
{
    public Dictionary<long, UserProfile> UserProfiles => userProfiles_;
}
