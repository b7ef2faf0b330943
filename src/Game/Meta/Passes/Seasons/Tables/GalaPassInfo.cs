namespace Game.Meta;

/// <summary>A gala: a season of two tracks on the same dates for everyone.</summary>
[Table("galabattlepass")]
public sealed class GalaPassInfo : PassInfo;
