/*
 * Numbers the results from 0 in order, so Max equals their count, 11.
 */
namespace Qel.Shared;

public enum eDamageResultType
{
    Damage, Heal, Dodged, Protected, Invincible, Miss, GuildRaidBossHp, GuildRaidDamage, ReconnectSyncDamage, ReconnectSyncHeal, AlreadyDeath, Max
}
