namespace Server.Messages;

/// <summary>Who an envelope claims to come from, and the address under which they reach this server.</summary>
public readonly record struct Sender(string Uid, string Token, string Origin);
