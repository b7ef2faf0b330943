public sealed class CitywarContexts : BattleContexts;
