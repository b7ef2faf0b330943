/*
 * Reports a mail operation, with the ids packed into one JSON string.
 */
using Newtonsoft.Json;

namespace Game.Core;

public static partial class BIEventHelper
{
    public static void SendMail(List<string> ids, int operation) =>
        SendEvent("mail", ("mail_id_list", JsonConvert.SerializeObject(ids)), ("mail_operation", operation));
}
