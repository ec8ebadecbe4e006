namespace Qel.Repositories;

/// <summary>Marks a store of player data that belongs to a logic. One object of each class exists between two log-ins.</summary>
public interface IRepository;
