/// <summary>What a craft window asks for; a chain of them shows no rewards in between.</summary>
public record struct RequestComposeInfo(short combineType, int composeCount, int targetId, bool isChanning)
{
    public void SetInfo(short combineType, int composeCount, int targetId, bool isChanning) =>
        this = new(combineType, composeCount, targetId, isChanning);
}
