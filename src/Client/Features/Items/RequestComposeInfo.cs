public record struct RequestComposeInfo(short combineType, int composeCount, int targetId, bool isChanning);
