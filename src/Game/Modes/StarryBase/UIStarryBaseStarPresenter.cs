using static Protocol.eStarryBaseResultType;
using Popup = Game.Modes.StarryBase.UIStarryBaseStarPopupModel;

namespace Game.Modes.StarryBase;

/// <summary>What the buttons of a star do: the checks, the request, and what follows the answer.</summary>
public static partial class UIStarryBaseStarPresenter
{
    private const string ChangedTip = "据点提示tips06";

    private static UIManager Views => UIManager.GetInstance();

    private static StarryBaseSystem Visit => StarryBaseSystem.GetInstance();

    private static StarryBaseProxy Store => StarryBaseProxy.GetInstance();

    private static RTSStarryBasePlayerData Saved => Store.Data.PlayerData;

    public static void OnClickOccupyButton(StarryStar star, Action refreshAll)
    {
        var own = Visit.GetPlayerInfoModel();
        if (Saved.RoleIDs_protect.Count() == 0)
        {
            StarryBaseSystem.OpenDefensiveRolesSelectView(star.Type);
        }
        else if (own.StarID < 1)
        {
            StarryBaseNetWorkHelper.Request_holdstar(star.ID, result =>
            {
                refreshAll();
                TipUnless(result == Hold_Success);
            });
        }
        else
        {
            Views.Open<UIStarryBaseStarPopupView>(new Popup(Popup.Type.ActiveEndOccupationThenOccupyNew, own)
            {
                starID_new = star.ID,
                onActiveEndOccupationThenOccupyNewCB = refreshAll,
            });
        }
    }

    public static void OnClickEndOccupyButton()
    {
        // The question would close with the screen that it was opened from.
        Views.Close<UIStarryBaseStarView>();
        Views.Open<UIStarryBaseStarPopupView>(new Popup(Popup.Type.ActiveEndOccupation, Visit.GetPlayerInfoModel()));
    }

    public static void OnClickShieldButton(StarryStar star, Action refreshAll)
    {
        if (!Saved.IsProtect)
        {
            Views.Open<UIStarryBaseStarTurnOnShieldView>(new UIStarryBaseStarTurnOnShieldModel(star.ID, refreshAll));
        }
    }

    /// <summary>Gives the star up; the settlement that follows pays it.</summary>
    public static void EndOccupation(StarryBasePlayerInfoModel entry)
    {
        var report = OccupationReport(entry);
        StarryBaseNetWorkHelper.Request_giveupstar(result =>
        {
            if (result == Success)
            {
                Store.TurnOffShield(entry.IsProtect);
                Visit.Settlement();
                report(BIEventHelper.eEndOccupyType.ActiveEnd);
            }
        });
    }

    /// <summary>The old star is paid even if somebody else has taken the new one meanwhile.</summary>
    public static void EndOccupationThenOccupyNew(StarryBasePlayerInfoModel entry, int newStarID, Action? onDone)
    {
        var report = OccupationReport(entry);
        Visit.Settlement(() => StarryBaseNetWorkHelper.Request_holdstar(newStarID, result =>
        {
            TipUnless(result == Hold_Success);
            if (result == Hold_Success)
            {
                Store.TurnOffShield(entry.IsProtect);
                report(BIEventHelper.eEndOccupyType.ActiveEndAndOccupyNew);
            }

            onDone?.Invoke();
        }));
    }

    public static void TurnOnShield_logic(int starID, Action onSuccess, bool isDeductCoin)
    {
        StarryTicket.Shield.BringUnless(isDeductCoin);
        StarryBaseNetWorkHelper.Request_openshield(result =>
        {
            if (result != Success)
            {
                return;
            }

            onSuccess();
            var own = Visit.GetPlayerInfoModel();
            BIEventHelper.SendStarryEvent_TurnOnShield(
                starID,
                StarryBasePlayerInfoModelHelper.GetOccupyTime(own, activeOut: false),
                StarryBasePlayerInfoModelHelper.FinalSettlement(starID, own, activeOut: false));
        });
    }

    // Takes the numbers now, as the answer ends the occupation.
    private static Action<BIEventHelper.eEndOccupyType> OccupationReport(StarryBasePlayerInfoModel entry)
    {
        var seconds = StarryBasePlayerInfoModelHelper.GetOccupyTime(entry, activeOut: false);
        var output = StarryBasePlayerInfoModelHelper.FinalSettlement(entry.StarID, entry, activeOut: true);
        return type => BIEventHelper.SendStarryEvent_EndOccupy(type, entry.StarID, seconds, output);
    }

    private static void TipUnless(bool isDone)
    {
        if (!isDone)
        {
            UICommonTools.ShowTips(ChangedTip);
        }
    }
}
