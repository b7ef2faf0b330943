/*
 * Turns what the player does on a star into a chain of checks, questions, one request and a
 * display of the result. Occupy, Steal and Seize first look for a lineup or a reason to refuse,
 * and an empty lineup opens a picker that is handed the same call to run again. Both kinds of
 * attack meet in Attack, which handles the ticket and the bad answers, then hands a good one back
 * to its caller. Results are not passed along in full: the request helper stores the new room
 * first, and the callbacks read it through Own.
 */
using static Protocol.eStarryBaseResultType;
using Outcome = Game.Modes.StarryBase.UIStarryBaseStarStealOrSeizeSuccessModel;

namespace Game.Modes.StarryBase;

/// <summary>The player's deeds on a star: the checks, the request, and what is shown of the answer.</summary>
public static class StarryBaseActions
{
    private const string RefusedTip = "据点提示tips06";

    private static UIManager Views => UIManager.GetInstance();

    /// <summary>
    /// Looked up anew at each use, so after an answer it reflects the stored room. Code that still
    /// needs the star held before the request has to keep the model in a local first.
    /// </summary>
    private static StarryBasePlayerInfoModel Own => StarryBaseSystem.GetInstance().Own;

    private static RTSStarryBasePlayerData Lineups => StarryBaseProxy.GetInstance().Data.PlayerData;

    public static void Occupy(StarryStar star)
    {
        // The picker gets Occupy itself as its callback, not Hold, so a player who already holds a
        // star is still asked about it afterwards.
        if (Lineups.RoleIDs_protect.Count() == 0)
        {
            StarryBaseSystem.OpenDefensiveRolesSelectView(star.Type, () => Occupy(star));
        }
        else if (Own.StarID > 0)
        {
            Views.Open<UIStarryBaseStarPopupView>(new UIStarryBaseStarPopupModel(Own) { OnEnd = () => Hold(star) });
        }
        else
        {
            Hold(star);
        }
    }

    public static void EndOccupation()
    {
        var before = Own;
        Views.Close<UIStarryBaseStarView>();
        Views.Open<UIStarryBaseStarPopupView>(new UIStarryBaseStarPopupModel(before)
        {
            OnEnd = () => StarryBaseNetWorkHelper.Request_giveupstar(_ =>
            {
                BIEventHelper.SendStarryEvent_EndOccupy(BIEventHelper.eEndOccupyType.ActiveEnd, before);
                ShowPaid();
            }),
        });
    }

    public static void TurnOnShield() => UIInfoConfirmView.Ask("据点弹窗key06", "据点弹窗key08", () => StarryTicket.Shield.Use(pay =>
        StarryBaseNetWorkHelper.Request_openshield(result =>
        {
            // The pay callback runs on Success alone, so a refused shield does not reach it.
            if (result == Success)
            {
                pay();
                BIEventHelper.SendStarryEvent_TurnOnShield(Own);
            }
        })));

    public static void Steal(StarryBasePlayerInfoModel holder)
    {
        // Lack of profit takes precedence in the tip: with the theft limit reached and a
        // StealProfit of 0, tips07 is shown, not tips02.
        if (holder.GetStolenTimes() >= StarryBaseSystem.MaxStealTimes || holder.StealProfit <= 0)
        {
            UICommonTools.ShowTips(holder.StealProfit <= 0 ? "据点提示tips07" : "据点提示tips02");
        }
        else if (holder.IsProtect)
        {
            UIInfoConfirmView.Ask("据点弹窗key21", "据点弹窗key22", () => Attack(isTheft: true, holder, OnTheft));
        }
        else
        {
            Attack(isTheft: true, holder, OnTheft);
        }
    }

    public static void Seize(StarryBasePlayerInfoModel holder)
    {
        // The request sends the defence lineup along with the attacking one, so an empty one is
        // filled with the current role instead of interrupting the attack with a second picker.
        if (Lineups.RoleIDs_protect.Count() == 0)
        {
            Lineups.RoleIDs_protect.Add(RoleProxy.GetInstance().CurrentRoleID);
        }

        var before = Own;
        Attack(isTheft: false, holder, (_, result) =>
        {
            // Taken from the model saved before the attack, because a win replaces the old star. A
            // star that is too fresh counts as yielding 0.
            var (isWon, oldStar) = (result == Battle_Victory, before.IsTooFresh ? 0 : before.FinalSettlement);
            if (isWon && before.StarID > 0)
            {
                BIEventHelper.SendStarryEvent_EndOccupy(BIEventHelper.eEndOccupyType.SeizeSuccess, before);
            }

            // AddScore can hold the old star's yield as well as the loot, so the loot is capped by
            // the holder's SeizeProfit. With AddScore 500 and SeizeProfit 300 the loot is 300 and
            // the other 200 is shown as the old star's income, provided that star yielded more
            // than 0.
            var loot = Math.Min(holder.SeizeProfit, Own.AddScore);
            BIEventHelper.SendStarryEvent_Battle(isStealBehavioral: false, isWon, holder, loot);
            var outcome = new Outcome(
                isTheft: false, isWon, loot, Own.AttackStoryReport)
            { origionStarIncome = oldStar > 0 ? Own.AddScore - loot : 0 };
            // Attack has already turned away a won or lost battle that came without its report,
            // which is what the null-forgiving mark relies on.
            StarryBaseSpoils.Replay(outcome.storyReport!, outcome);
        });
    }

    private static void Hold(StarryStar star)
    {
        var before = Own;
        StarryBaseNetWorkHelper.Request_holdstar(star.ID, result =>
        {
            if (result != Hold_Success)
            {
                // A refusal only shows the tip. A success is followed by a payment display only if
                // an earlier star was given up for the new one.
                UICommonTools.ShowTips(RefusedTip);
            }
            else if (before.StarID > 0)
            {
                BIEventHelper.SendStarryEvent_EndOccupy(BIEventHelper.eEndOccupyType.ActiveEndAndOccupyNew, before);
                ShowPaid();
            }
        });
    }

    private static void ShowPaid()
    {
        // Must run after the answer has been stored, since AddScore is read from the new room.
        // Zero or less shows nothing.
        if (Own.AddScore > 0)
        {
            UICommonTools.ShowRewards(new DropResult([DropResultItem.OfID(GameConstants.CURRENCY_TYPE_STARRY_BASE_GOLD, Own.AddScore)]));
        }
    }

    private static void Attack(
        bool isTheft, StarryBasePlayerInfoModel holder, Action<StarryBasePlayerInfoModel, eStarryBaseResultType> onDone)
    {
        if (Lineups.RoleIDs_attack.Count() == 0)
        {
            StarryBaseSystem.OpenAttackingRolesSelectView(() => Attack(isTheft, holder, onDone));
            return;
        }

        StarryTicket.Attack.Use(pay =>
        {
            Views.Close<UIStarryBaseStarView>();
            Action<int, Action<eStarryBaseResultType>> request =
                isTheft ? StarryBaseNetWorkHelper.Request_theftstar : StarryBaseNetWorkHelper.Request_robberystar;
            request(holder.StarID, result =>
            {
                // Any other result ends here without pay being called. For a theft, CannotHanle
                // gets the same tip that Steal shows when the theft limit is reached.
                if (result is not (Battle_Victory or Battle_Fail or Theft_Success))
                {
                    UICommonTools.ShowTips(result == CannotHanle && isTheft ? "据点提示tips02" : RefusedTip);
                    return;
                }

                // Without its fight there is nothing to show, so it counts as no answer.
                if (result != Theft_Success && Own.AttackStoryReport == null)
                {
                    UICommonTools.ShowNoAnswer();
                    return;
                }

                pay();
                onDone(holder, result);
            });
        });
    }

    private static void OnTheft(StarryBasePlayerInfoModel holder, eStarryBaseResultType result)
    {
        // Theft_Success and Battle_Victory both count as won. Only a theft that led to a fight
        // also sends the battle event below; the steal event waits until the result view is
        // closed.
        var (isWon, profit) = (result != Battle_Fail, Own.AddScore);
        var outcome = new Outcome(isTheft: true, isWon, profit, Own.AttackStoryReport)
        {
            OnViewCloseCB = () => BIEventHelper.SendStarryEvent_Steal(isWon, holder, profit),
        };
        if (result != Theft_Success)
        {
            BIEventHelper.SendStarryEvent_Battle(isStealBehavioral: true, outcome.IsWon, holder, outcome.income);
        }

        Views.Open<UIStarryBaseStealView>(outcome);
    }
}
