/// <summary>By what the lists of friends are ordered.</summary>
public enum FriendOrder { Name, BattlePoint, Competition, Scramble, GrandArena, Connect }
