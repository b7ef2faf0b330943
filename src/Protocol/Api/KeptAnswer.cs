namespace Protocol;

/// <summary>The reply of "keptanswer".</summary>
/// <param name="Answer">What the server answered to the deed; null when the deed has not taken place; it is called off then.</param>
public sealed record KeptAnswer(string? Answer);
