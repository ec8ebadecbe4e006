using QelMessenger;

namespace Qel.Events.Guild;

/// <summary>The guild expels the player, who may still have its windows open.</summary>
public class GuildExpels : Messenger<GuildExpels>;

/// <summary>Nothing is left of the guild's data after the player was expelled.</summary>
public class GuildDataCleared : Messenger<GuildDataCleared>;

/// <summary>The player was in the raid or the war of a guild that he has lost.</summary>
public class GuildBattleClosed : Messenger<GuildBattleClosed>;
