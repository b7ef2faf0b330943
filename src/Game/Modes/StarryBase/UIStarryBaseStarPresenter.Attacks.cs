using static Protocol.eStarryBaseResultType;
using Outcome = Game.Modes.StarryBase.UIStarryBaseStarStealOrSeizeSuccessModel;

namespace Game.Modes.StarryBase;

/// <content>Thefts and seizes. Each is paid with a ticket or by a video, and only once the server has said that it took place.</content>
public static partial class UIStarryBaseStarPresenter
{
    private const string RobbedEnoughTip = "据点提示tips02";

    public static void OnClickStealButton(StarryBasePlayerInfoModel holder, bool isAd) =>
        WithAttackers(() => Steal_judgment_logic(holder, isAd));

    public static void OnClickSeizeButton(StarryBasePlayerInfoModel holder, bool isAd) =>
        WithAttackers(() => Seize_judgment_logic(holder, isAd));

    public static void Seize_logic(StarryBasePlayerInfoModel target, bool isDeductCoin)
    {
        if (isDeductCoin && StarryTicket.Attack.Count == 0)
        {
            return;
        }

        var (own, starID) = (Visit.GetPlayerInfoModel(), target.StarID);
        var ownIncome = Math.Max(0, StarryBasePlayerInfoModelHelper.FinalSettlement(own.StarID, own, activeOut: true));
        var ownSeconds = StarryBasePlayerInfoModelHelper.GetOccupyTime(own, activeOut: true);
        var output = StarryBasePlayerInfoModelHelper.FinalSettlement(starID, target, activeOut: false);
        var seconds = StarryBasePlayerInfoModelHelper.GetOccupyTime(target, activeOut: false);
        StarryTicket.Attack.BringUnless(isDeductCoin);
        StarryBaseNetWorkHelper.Request_robberystar(starID, result =>
        {
            var isWon = result == Battle_Victory;
            var profit = isWon ? StarryBasePlayerInfoModelHelper.SeizeProfit(starID, target) : 0;
            if (result is not (Battle_Victory or Battle_Fail))
            {
                UICommonTools.ShowTips(ChangedTip);
            }
            else if (TakeFight(isWon) is { } fight)
            {
                if (isWon)
                {
                    Store.TurnOffShield(own.IsProtect);
                    BIEventHelper.SendStarryEvent_EndOccupy(BIEventHelper.eEndOccupyType.SeizeSuccess, starID, ownSeconds, ownIncome);
                }

                StarryBaseSystem.ReplayStory(fight, isWon
                    ? new(Outcome.Type.Seize_Battle_Victory, $"{profit}", $"{ownIncome}", fight)
                    : new(Outcome.Type.Seize_Battle_Defeat, "", "", fight));
            }

            BIEventHelper.SendStarryEvent_Battle(isStealBehavioral: false, isWon, target.UserId, starID, seconds, output, profit);
        });
    }

    private static void WithAttackers(Action attack)
    {
        if (Saved.RoleIDs_attack.Count() > 0)
        {
            attack();
            return;
        }

        StarryBaseSystem.OpenAttackingRolesSelectView(attack);
    }

    private static void Steal_judgment_logic(StarryBasePlayerInfoModel holder, bool isAd)
    {
        if (!isAd && !StarryTicket.Attack.IsAtHand())
        {
            return;
        }

        if (holder.GetStolenTimes() >= StarryBaseSystem.MaxStealTimes)
        {
            UICommonTools.ShowTips(RobbedEnoughTip);
        }
        else if (StarryBasePlayerInfoModelHelper.StealProfit(holder.StarID, holder) <= 0)
        {
            UICommonTools.ShowTips("据点提示tips07");
        }
        else if (holder.IsProtect)
        {
            Views.Open<UIStarryBaseStarUnderProtectionTipsView>(
                new UIStarryBaseStarUnderProtectionTipsModel(holder.StarID, isAd ? StealAd_logic : Steal_logic) { isAdButton = isAd });
        }
        else if (isAd)
        {
            StealAd_logic(holder.StarID);
        }
        else
        {
            Steal_logic(holder.StarID);
        }
    }

    private static void Steal_logic(int starID)
    {
        if (StarryTicket.Attack.Count > 0)
        {
            SendTheft(starID, isDeductCoin: true);
        }
    }

    private static void StealAd_logic(int starID) => UIVideoPopupModel.Offer(
        StarryTicket.Attack.AdID, Localization.Format("据点偷窃广告key"), () => SendTheft(starID, isDeductCoin: false));

    private static void SendTheft(int starID, bool isDeductCoin)
    {
        StarryTicket.Attack.BringUnless(isDeductCoin);
        StarryBaseNetWorkHelper.Request_theftstar(starID, result => OnTheft(starID, result, isDeductCoin));
        Views.Close<UIStarryBaseStarView>();
    }

    private static void OnTheft(int starID, eStarryBaseResultType result, bool isDeductCoin)
    {
        if (result is Player_Null or CannotHanle)
        {
            UICommonTools.ShowTips(result == CannotHanle ? RobbedEnoughTip : ChangedTip);
            return;
        }

        var profit = Visit.GetPlayerInfoModel().AddScore;
        var fight = result is Battle_Victory or Battle_Fail ? TakeFight(result == Battle_Victory) : null;
        if (result == Theft_Success)
        {
            Visit.PayDeed();
        }
        else if (fight == null)
        {
            return;
        }
        else if (isDeductCoin)
        {
            var (holder, seconds, output) = Robbed(starID);
            BIEventHelper.SendStarryEvent_Battle(
                isStealBehavioral: true,
                result == Battle_Victory,
                holder.UserId,
                starID,
                seconds,
                output,
                result == Battle_Victory ? StarryBasePlayerInfoModelHelper.StealProfit(starID, holder) : 0);
        }

        Views.Open<UIStarryBaseStealView>(new UIStarryBaseStealModel(result, () => OnStealViewCloseCB(starID, result, profit, fight)));
    }

    // The profit is paid already, so a thief who is thrown off the map loses nothing but the show.
    private static void OnStealViewCloseCB(int starID, eStarryBaseResultType result, long profit, StoryReport? fight)
    {
        var (holder, seconds, output) = Robbed(starID);
        BIEventHelper.SendStarryEvent_Steal(result != Battle_Fail, holder.UserId, starID, seconds, output, profit);
        if (!Visit.IsVisiting)
        {
            return;
        }

        if (fight == null)
        {
            Views.Open<UIStarryBaseStarStealOrSeizeResultView>(new Outcome(Outcome.Type.Steal_Success, $"{profit}", "", null));
            return;
        }

        StarryBaseSystem.ReplayStory(fight, result == Battle_Victory
            ? new(Outcome.Type.Steal_Battle_Victory, $"{profit}", "", fight)
            : new(Outcome.Type.Steal_Battle_Defeat, "", "", fight));
    }

    private static (StarryBasePlayerInfoModel Holder, int Seconds, int Output) Robbed(int starID)
    {
        var holder = Visit.GetPlayerInfo_StarID(starID) ?? new StarryBasePlayerInfoModel();
        return (holder, StarryBasePlayerInfoModelHelper.GetOccupyTime(holder, activeOut: false),
            StarryBasePlayerInfoModelHelper.FinalSettlement(holder.StarID, holder, activeOut: false));
    }

    private static void Seize_judgment_logic(StarryBasePlayerInfoModel holder, bool isAd)
    {
        if (Saved.RoleIDs_protect.Count() == 0)
        {
            Saved.RoleIDs_protect.Add(Player.Default_RoleID);
        }

        if (isAd)
        {
            UIVideoPopupModel.Offer(
                StarryTicket.Attack.AdID, Localization.Format("据点占领广告key"), () => Seize_logic(holder, isDeductCoin: false));
            Views.Close<UIStarryBaseStarView>();
        }
        else if (StarryTicket.Attack.IsAtHand())
        {
            Seize_logic(holder, isDeductCoin: true);
            Views.Close<UIStarryBaseStarView>();
        }
    }

    // Without the fight that it speaks of, an answer counts as none.
    private static StoryReport? TakeFight(bool isWon)
    {
        if (Visit.GetPlayerInfoModel().AttackStoryReport is not { } fight)
        {
            UICommonTools.ShowNoAnswer();
            return null;
        }

        if (isWon)
        {
            Visit.PayDeed();
        }

        return fight;
    }
}
