namespace BattleSystem.Events;

public enum LoseReason { None, AllDead, GiveUp, TimeOver }
