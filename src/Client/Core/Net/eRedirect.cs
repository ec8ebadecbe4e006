/// <summary>The parts that come back by themselves after a lost connection.</summary>
public enum eRedirect { sessionClient, multiplayClient, authNetwork, singleGame, multiGame, offerKit }
