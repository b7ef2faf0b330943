/*
 * Takes an attack from the tap to the replay. The public Attack checks the day's attacks and, for
 * a conquest, the room for slaves and the target's lord; the private one has the player pick a
 * team the first time; ReqAttack then posts the deed. A reply with a report goes to
 * AttackCallback, which counts the attack, asks for fresh data and starts the replay last. A fight
 * handed to BookLate gets the same count and a fresh relation, but no replay.
 */
namespace Game.Modes.Lord;

// Conquests, revolts and rescues, from the checks to the hand-over to the replay.
public sealed partial class LordProxy
{
    private readonly KeptDeed<LordFight> _fight;

    // The player whose info the last attack was started from; null for one from a list.
    private ServerRank? _lastLordPlayerInfo;

    public LordProxy() => _fight =
        new("lordfight") { IsDone = reply => reply.Result == ApiResult.Success, BookLate = BookLate, IsShownLate = true };

    /// <summary>The callback hears whether a fight that took place was won.</summary>
    public void Attack(SlavePlayerInfo target, AttackType type, Action<bool>? onFought = null, ServerRank? fromRow = null)
    {
        // Set before the checks, as AttackCallback reads it only when the reply comes; each call
        // overwrites it, even one that is then refused.
        _lastLordPlayerInfo = fromRow;
        if (!CanAttack())
        {
            UICommonTools.ShowTips("奴隶界面key33");
        }
        else if (type != AttackType.conquer)
        {
            Attack(target.Uid, type, onFought);
        }
        else if ((LordSlaveInfo?.SlaveInfo.Count ?? 0) >= GetMaxSlaveCount())
        {
            // Only a conquest adds a slave, so revolts and rescues skip this limit. A relation not
            // yet loaded counts as 0 slaves.
            UICommonTools.ShowTips("奴隶界面key14");
        }
        else if (target.LordUid.Length == 0)
        {
            Attack(target.Uid, type, onFought);
        }
        else
        {
            UIManager.GetInstance().Open<UIInfoConfirmView>(new UIInfoConfirmModel
            {
                TitleKey = "奴隶界面key12",
                ContentKey = "奴隶界面key15",
                BtnConfirmKey = "奴隶界面key16",
                BtnCancelKey = "奴隶界面key17",
                IsCloseUIByConfirmOnclick = true,
                OnClickConfirm = () => Attack(target.Uid, type, onFought),
            });
        }
    }

    private void Attack(string uid, AttackType type, Action<bool>? onFought)
    {
        if (Data.FirstLogin)
        {
            // Cleared as the selection opens, so the next attack goes straight to the request.
            Data.FirstLogin = false;
            OpenRolesSelectView(() => ReqAttack(uid, type, onFought));
        }
        else
        {
            ReqAttack(uid, type, onFought);
        }
    }

    private void ReqAttack(string uid, AttackType type, Action<bool>? onFought) => _fight.Post(
        Deed,
        reply =>
        {
            if (IsAccepted(reply.Result) && reply.StoryReport is { } report)
            {
                AttackCallback(type, report);
                // AttackCallback has counted this fight by now, so 2 attacks used before go out as
                // 3.
                BIEventHelper.SendSlaveWar(CanAttackCount(), type, report.Success);
                onFought?.Invoke(report.Success);
                return;
            }

            if (type == AttackType.save && reply.Result == LordResult.NeedsNoHelp)
            {
                // The target's call is out of date, so the list of calls is asked for anew.
                ReqHelpList(GameRequest.Report, refresh: true, AsItIs, onList: null);
            }

            ResetReqLordMailTime();
        },
        ResetReqLordMailTime,
        ("playerInfo", PlayerInfo.GetMyInfo(UIRoleIDs)),
        ("targetUid", uid),
        ("operateType", (int)type));

    private void BookLate(LordFight fight)
    {
        ModifyAttackTimes(1);
        ResetReqLordMailTime();
        ReqLordInfo(User.UserID);
    }

    private void AttackCallback(AttackType type, StoryReport report)
    {
        report.CheckNull();
        var result = new UILordFightModel(report, type, isFromPlayerInfo: _lastLordPlayerInfo != null);
        if (report.Success)
        {
            RefreshAfterVictory(type);
        }

        ModifyAttackTimes(1);
        ResetReqLordMailTime();
        result.Watch();
    }

    private void RefreshAfterVictory(AttackType type)
    {
        // A revolt reloads neither list, only the relation below. No callback is passed, so the
        // new lists go out through their refresh messages alone.
        if (type == AttackType.save)
        {
            ReqHelpList(GameRequest.Poll, refresh: false, AsItIs, onList: null);
        }
        else if (type == AttackType.conquer)
        {
            ReqAttackList(GameRequest.Poll, onList: null);
        }

        ReqLordInfo(User.UserID);
    }
}
