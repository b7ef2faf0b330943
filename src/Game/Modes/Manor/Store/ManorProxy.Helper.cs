/*
 * Gives the rest of the manor one access point to the record of the current period.
 * SwitchActivityID points _data at a stored record and ClearCurrentActivity lets go of it; in
 * between, the properties read and write that record directly. When _data is null, getters fall
 * back to a fixed value and setters do nothing, so callers need no null check but must be able to
 * cope with the fallbacks. The lottery, the landing's action and the owed sums are kept consistent
 * by the methods here.
 */
namespace Game.Modes.Manor;

using Cell = (int X, int Y);

public sealed partial class ManorProxy
{
    /// <summary>The current period. Without one, reads answer blanks and writes are lost.</summary>
    public sealed partial class Helper : IRankHistory
    {
        /// <summary>
        /// Fallback for most numbers without a period. The Last...Index fields and both rank fields
        /// also start at -1 in a new record, so there it does not prove that the period is missing.
        /// </summary>
        private const int Unknown = -1;

        /// <summary>
        /// The stored record itself, not a copy; null while no period is current.
        /// </summary>
        private RTSManor? _data;

        public int ActivityID => _data?.ActivityID ?? Unknown;

        /// <summary>The score: every manor coin gained in the manor, whatever was spent.</summary>
        public long ManorCoinNum
        {
            get => _data?.ManorCoinNum ?? Unknown;
            set => _data?.ManorCoinNum = value;
        }

        public int ActivityRanking
        {
            get => _data?.Ranking ?? Unknown;
            set
            {
                if (_data != null)
                {
                    // Stored before the message goes out, so a listener that reads the ranking
                    // sees the new value. The message is sent even for an unchanged value, which
                    // is why RobotManager compares first.
                    _data.Ranking = value;
                    MSG_MANOR_ROBOT_CHANGESCORE.Post(value);
                }
            }
        }

        public int BankGP_Parameter { get => _data?.BankGP_parameter ?? Unknown; set => _data?.BankGP_parameter = value; }

        public int AverageOutput { get => _data?.AverageOutput ?? Unknown; set => _data?.AverageOutput = value; }

        public bool IsVip { get => _data?.IsVip ?? false; set => _data?.IsVip = value; }

        public int BoughtSmallPackageCount
        {
            get => _data?.BoughtSmallPackageCount ?? Unknown;
            set => _data?.BoughtSmallPackageCount = value;
        }

        public int BoughtBigPackageCount
        {
            get => _data?.BoughtBigPackageCount ?? Unknown;
            set => _data?.BoughtBigPackageCount = value;
        }

        public int TotalNumberOfDiceRolled
        {
            get => _data?.TotalNumberOfDiceRolled ?? Unknown;
            set => _data?.TotalNumberOfDiceRolled = value;
        }

        public int ThrownPoints { get => _data?.ThrownPoints ?? 0; set => _data?.ThrownPoints = value; }

        /// <summary>
        /// The fallback 1 applies only without a period; a record with no pending throw answers 0.
        /// </summary>
        public int ThrownOdds { get => _data?.ThrownOdds ?? 1; set => _data?.ThrownOdds = value; }

        public int PaidOdds
        {
            // A booked multiplier wins, otherwise the throw's is used, and never less than 1: paid
            // 5 gives 5, paid 0 with thrown 3 gives 3, and both 0 give 1.
            get => _data is { PaidOdds: > 0 and var odds } ? odds : Math.Max(1, ThrownOdds);
            set => _data?.PaidOdds = value;
        }

        public int LastChallengeIndex { get => _data?.LastChallengeIndex ?? Unknown; set => _data?.LastChallengeIndex = value; }

        public int LastSuperDoublingIndex
        {
            get => _data?.LastSuperDoublingIndex ?? Unknown;
            set => _data?.LastSuperDoublingIndex = value;
        }

        public int LastWelfareLotteryIndex
        {
            get => _data?.LastWelfareLotteryIndex ?? Unknown;
            set => _data?.LastWelfareLotteryIndex = value;
        }

        public int CurrentRank { get => _data?.CurrentRank ?? Unknown; set => _data?.CurrentRank = value; }

        public int LastRank { get => _data?.LastRank ?? Unknown; set => _data?.LastRank = value; }

        /// <summary>
        /// Without a period each read makes a new blank object, so changes to it are lost.
        /// </summary>
        public RTSManorLotteryData LotteryData => _data?.LotteryData ?? new RTSManorLotteryData();

        /// <summary>
        /// The lottery counts as running once a number has been selected; without a period the
        /// comparison with null is false.
        /// </summary>
        public bool LotteryIsRuning => _data?.LotteryData.SelectedNumbers.Count() > 0;

        /// <summary>
        /// The lookup writes straight into _data, so the former period is no longer current even
        /// when the result is false.
        /// </summary>
        public bool SwitchActivityID(int activityID) => GetInstance().GetStorageItemData(activityID, out _data);

        /// <summary>
        /// Only the reference is dropped; the record stays in the store.
        /// </summary>
        public void ClearCurrentActivity() => _data = null;

        public long GetReceiveOutputStamp() => _data?.ReceiveRewardStamp ?? 0;

        public void SetReceiveOutputStamp(long time) => _data?.ReceiveRewardStamp = time;

        public Cell GetRolePos() => (_data?.RolePositionX ?? 0, _data?.RolePositionY ?? 0);

        public void SetRolePos(Cell cell)
        {
            _data?.RolePositionX = cell.X;
            _data?.RolePositionY = cell.Y;
        }

        /// <summary>Whether the player has yet to go there from the big map.</summary>
        public bool GetFirstEnter() => _data?.FirstEnter ?? false;

        /// <summary>
        /// Can only turn the flag off; a new record starts with it on.
        /// </summary>
        public void SetFirstEnter() => _data?.FirstEnter = false;

        /// <summary>Whether the one action that a landing allows (build, upgrade, challenge, sweep) has been used.</summary>
        public bool IsAction() => _data?.IsAction ?? true;

        public void SetAction() => _data?.IsAction = true;

        public void ClearAction() => _data?.IsAction = false;

        /// <summary>
        /// Without a period IsAction answers true, so this is false although GetRolePos falls back
        /// to (0, 0). A new record also starts with its action used, so ClearAction must come
        /// first.
        /// </summary>
        public bool CanActOn(RTSManorItem item) => !IsAction() && item.Cell() == GetRolePos();

        /// <summary>Whether the board has been laid out.</summary>
        public bool HasInit() => _data?.IsValid ?? false;

        public void InitDone() => _data?.IsValid = true;

        /// <summary>Starts the next cycle of the lottery; only a win forgets the lost draws.</summary>
        public void ResetLotteryData(bool all) => _data?.LotteryData = new RTSManorLotteryData
        {
            NumberOfTimesNotWinning = all ? 0 : _data.LotteryData.NumberOfTimesNotWinning,
        };

        public void AddLotteryDiceTimes()
        {
            // Throws made before the first number is selected are not counted.
            if (LotteryIsRuning)
            {
                LotteryData.RollDiceTimes++;
            }
        }

        public void AddLotteryDrawingTimesOfNotWin() => LotteryData.NumberOfTimesNotWinning++;

        /// <summary>False for a number that is sold already.</summary>
        public bool AddLotterySelectedNumber(int number)
        {
            // Testing _data first keeps a number from being reported as added when it would land
            // in a throwaway object.
            if (_data == null || LotteryData.SelectedNumbers.Contains(number))
            {
                return false;
            }

            LotteryData.SelectedNumbers.Add(number);
            return true;
        }

        public void Owe(int currency, long amount)
        {
            if (_data != null)
            {
                // Gains and fines of a currency merge into one sum: 100 and then -30 leave 70.
                _data.Owed[currency] = _data.Owed.GetValueOrDefault(currency) + amount;
            }
        }

        /// <summary>Hands over what is owed, by currency.</summary>
        public List<KeyValuePair<int, long>> TakeOwed()
        {
            // Copied before the record is cleared, or the list would come back empty. A second
            // call returns nothing, so the caller must book what it receives.
            List<KeyValuePair<int, long>> owed = _data == null ? [] : [.. _data.Owed];
            _data?.Owed.Clear();
            return owed;
        }
    }
}
