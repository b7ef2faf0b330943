public sealed class ManorContexts : BattleContexts;
