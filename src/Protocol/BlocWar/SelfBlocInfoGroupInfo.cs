namespace Protocol;

/// <summary>The caller's own faction, or null for one who has not joined the war.</summary>
public sealed record SelfBlocInfoGroupInfo(int Result, BlocGroupInfo? GroupInfo);
