namespace Game.Modes.BlocWar;

/// <summary>What donated energy does for a faction: the levels of its attributes, and the score bonus of its strength.</summary>
public static class BlocWarDevelopment
{
    private const int ScoreBonusConfig = 458;
    private const int Energy = GameConstants.CURRENCY_TYPE_BLOCWAR_EXP_COIN;

    public static long EnergyHeld => CoinProxy.GetInstance().GetNumber(Energy);

    public static bool HasRedpoint =>
        War.IsRunning && (BlocWarRewards.CanReceive(BlocWarLadder.Faction) || Enum.GetValues<FactionclashAttributeType>().Any(CanAddExp));

    private static BlocWarProxy War => BlocWarProxy.GetInstance();

    public static int ExpOf(BlocGroupInfo? faction, FactionclashAttributeType type) =>
        faction?.Attributes.GetValueOrDefault((int)type) ?? 0;

    public static GroupAttributeTable LevelOf(BlocGroupInfo? faction, FactionclashAttributeType type) =>
        GroupAttributeTable.GetCurrentLevelConfig(type, ExpOf(faction, type));

    public static int Strength(BlocGroupInfo faction) => ExpOf(faction, FactionclashAttributeType.Strength);

    /// <summary>The share added to every score. Factions of equal strength all take the worse place.</summary>
    public static float ScoreBonus(BlocGroupInfo? faction) => faction == null || War.blocInfo is not { } war ? 0
        : BaseConfig.Float(ScoreBonusConfig, war.GroupInfos.Count(other => Strength(other) >= Strength(faction)));

    public static bool CanAddExp(FactionclashAttributeType type) =>
        War.IsRunning && EnergyHeld > 0 && War.OwnFaction is { } own && !LevelOf(own, type).IsMax;

    /// <summary>What finishes the attribute's level, as far as the player has it.</summary>
    public static long FastAmount(FactionclashAttributeType type) =>
        Math.Min(EnergyHeld, LevelOf(War.OwnFaction, type).Require - ExpOf(War.OwnFaction, type));

    /// <summary>The energy is taken only once the server has added it.</summary>
    public static void RequestAddExpData(long exp, FactionclashAttributeType type, Action onAdded)
    {
        War.Send<BlocInfo>(GameRequest.Masked, "blocWarAddExp", OnReply, onFailure: null, ("type", (int)type), ("exp", exp));

        void OnReply(BlocInfo reply)
        {
            if (reply.Result != ApiResult.Success)
            {
                UICommonTools.ShowTips(reply.Result == BlocInfo.EnergyCap ? "阵营争锋能量上限key1" : "阵营争锋结算期标题");
                return;
            }

            War.Keep(reply);
            CoinProxy.GetInstance().TrySpend(Energy, exp, CurrencyObtainPass.阵营活动);
            BIEventHelper.SendBlocWarDonation((int)type, ExpOf(War.OwnFaction, type), exp);
            onAdded();
        }
    }
}
