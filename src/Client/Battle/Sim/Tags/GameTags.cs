namespace BattleSystem.Tags.Game;

public enum IDs { Battle, BossSpawn, StopGroupFlow, WaitForRevival, AutoSkill, Count }
