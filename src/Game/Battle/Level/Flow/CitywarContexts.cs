/*
 * Adds nothing to BattleContexts; its type alone tells it apart.
 */
namespace Game.Battle;

public sealed class CitywarContexts : BattleContexts;
