using Game.Modes.Dungeons;

namespace Game.Debug;

/// <summary>The skill test: the rocket's flight and nothing to book.</summary>
[Settles(GameConstants.LEVEL_TYPE_GM_SKILL)]
public sealed class EpisodeSettlementGMSkill : RocketSettlement;
