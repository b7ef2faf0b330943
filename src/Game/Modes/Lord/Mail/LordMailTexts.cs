namespace Game.Modes.Lord;

/// <summary>What a lord mail says to the player.</summary>
public static class LordMailTexts
{
    extension(LordMailData mail)
    {
        /// <summary>The kind of mail that it is from the player's side; 0 for one that is not about them.</summary>
        public int TableID => LordMailTable.Choose(mail, User.UserID).ID;

        public LordMailTable? GetTableData() => Rows<LordMailTable>.Find(mail.TableID);

        public string GetTitle() => mail.GetTableData() is { } row ? Localization.Format(row.Title) : "";

        public string GetContent()
        {
            var names = LordMailTable.Choose(mail, User.UserID).Names.Select(name => NickName.Literal(name ?? ""));
            return mail.GetTableData() is { } row ? Localization.Format(row.Content, [.. names]) : "";
        }
    }
}
