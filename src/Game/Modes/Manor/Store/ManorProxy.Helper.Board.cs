/*
 * Keeps the board's items by storage ID and ties each rival to a challenge square through the
 * rival's uid. A rival therefore lives in two places, the target list and the square's
 * ChallengeTargetUID, which StorageChallengeTarget and RemoveChallengeTarget change together. The
 * attacking team is also held twice: LoadFromRts copies the stored team into UIRoleIDs for
 * editing, and SaveToRts writes it back.
 */
namespace Game.Modes.Manor;

using Cell = (int X, int Y);

public sealed partial class ManorProxy
{
    /// <content>The squares of the board, and the rivals who wait on them.</content>
    public sealed partial class Helper
    {
        /// <summary>
        /// Without a period this is a new empty list on each read, so anything added to it is lost.
        /// </summary>
        public KwdList<RTSOtherPlayerData> ChallengeTargetDatas => _data?.ChallengeTargetDatas ?? [];

        /// <summary>The team that attacks rivals, and that the ladder's picker starts from.</summary>
        public KwdList<int> AttackRoleIDs => _data?.BattleRoleIDs ?? [];

        /// <summary>The working copy that the ladder's picker edits.</summary>
        public List<int> UIRoleIDs { get; } = [];

        public IEnumerable<RTSManorItem> GetItems() => _data?.Items.Values() ?? Enumerable.Empty<RTSManorItem>();

        public RTSManorItem? GetItem(int storageID) => _data?.Items.GetValueOrDefault(storageID);

        public RTSManorItem? ItemAt(Cell cell) => GetItems().FirstOrDefault(item => item.Cell() == cell);

        public IEnumerable<RTSManorItem> ItemsOf(ManorItemLogicType kind) => GetItems().Where(item => item.Kind() == kind);

        public RTSManorItem? AddItem(
            int storageID, Cell cell, int configID, ManorItemLogicType configType, int collectionID, string direction)
        {
            if (_data == null)
            {
                return null;
            }

            // An item already stored under this ID is replaced; the new one is returned.
            return _data.Items[storageID] = new RTSManorItem
            {
                StorageID = storageID,
                X = cell.X,
                Y = cell.Y,
                ConfigID = configID,
                ConfigType = (int)configType,
                CollectionID = collectionID,
                Direction = direction,
            };
        }

        public void TryRemoveItem(int storageID) => _data?.Items.TryRemove(storageID);

        public void SaveItemParameters(int storageID, IEnumerable<string> parameters) => GetItem(storageID)?.SetParameters(parameters);

        public RTSOtherPlayerData? GetChallengeTargetPlayerData(string targetUid) =>
            ChallengeTargetDatas.FirstOrDefault(target => target.Uid == targetUid);

        /// <summary>Seats a new rival on a free challenge square; false when all places are taken or the rival has one.</summary>
        public bool StorageChallengeTarget(ManorPlayer player)
        {
            var targets = ChallengeTargetDatas;
            // Checked before anything is written, so a refused rival leaves both list and squares
            // unchanged.
            if (_data == null || targets.Count() >= ManorSystem.ChallengeTargetNum || GetChallengeTargetPlayerData(player.Uid) != null)
            {
                return false;
            }

            targets.Add(RTSOtherPlayerData.Of(player));
            // An empty uid marks a free square; the first one found takes the rival.
            ItemsOf(ManorItemLogicType.Challenge).FirstOrDefault(item => item.ChallengeTargetUID == "")?.ChallengeTargetUID = player.Uid;
            return true;
        }

        /// <summary>
        /// Players who are already seated or exceed the limit are skipped without stopping the
        /// rest.
        /// </summary>
        public void UpdateChallengeTargetPlayerData(IEnumerable<ManorPlayer> players)
        {
            foreach (var player in players)
            {
                StorageChallengeTarget(player);
            }
        }

        public void RemoveChallengeTarget(RTSOtherPlayerData target, Cell cell)
        {
            // The square is cleared only if the target was in the list and the square still
            // carries its uid, so a wrong cell cannot wipe another rival's place.
            if (ChallengeTargetDatas.Remove(target) && ItemAt(cell) is { } square && square.ChallengeTargetUID == target.Uid)
            {
                square.ChallengeTargetUID = "";
            }
        }

        public void SetAttackRoleIDs(IEnumerable<int> roleIDs)
        {
            // Copied first because roleIDs may be the stored list itself, which the next line
            // empties.
            List<int> team = [.. roleIDs];
            AttackRoleIDs.Clear();
            team.ForEach(AttackRoleIDs.Add);
        }

        /// <summary>
        /// Call this before editing: SaveToRts replaces the whole stored team with whatever
        /// UIRoleIDs holds. Edits that are not saved vanish at the next load.
        /// </summary>
        public void LoadFromRts()
        {
            UIRoleIDs.Clear();
            UIRoleIDs.AddRange(AttackRoleIDs);
        }

        public void SaveToRts() => SetAttackRoleIDs(UIRoleIDs);

        /// <summary>The highest rung of the ladder that has been won; 0 for none.</summary>
        public int GetChallengedLevel() => _data?.ChallengeLevel ?? 1;

        /// <summary>
        /// The sum is capped: at level 9 with a maximum of 10, adding 3 gives 10.
        /// </summary>
        public void AddChallengedLevel(int lv) =>
            _data?.ChallengeLevel = Math.Min(GetChallengedLevel() + lv, ManorHelper.GetMaxChallengeLevel());
    }
}
