/*
 * Holds the fields that publisher requests share and fills them from the device, the saved
 * preferences and OmbreluxCore. FillBaseData must run before the object is serialized, since until
 * then most fields hold only their defaults. It also works without a core: the user IDs are then
 * empty, the order is 0 and the mirror data is an empty list.
 */
using System.Runtime.InteropServices;
using Engine;
using Game.Data;

namespace Game.Integration;

/// <summary>Fields common to every publisher request. The field names are the JSON keys.</summary>
public class BaseData
{
    internal const string SdkVersion = "2025.05.11";

    public string platform = "android";
    public string idfa = "";
    public string idfv = "";
    public string bundle = "";
    public string lang = "";
    public string app_version = "";
    public string build_number = "";
    public string device_cpu_arch = "";
    public string os_version = "";
    public string sdk_version = "";
    public string gamekit_version = "";
    public string device_model = "";
    public string user_tag = "";
    public long create_date;
    public long session_id;
    public long real_session_id;
    public float real_time_since_start_up;
    public long first_install_time;
    public long install_time;
    public string timezone_offset = "";
    public string user_id = "";
    public string ombrelux_id = "";
    public string consent_status = "";
    public int order;
    public List<KeyAndValue> mirror_data = [];
    public string adid = "";
    public string network_name = "";
    public string campaign_name = "";
    public string adgroup_name = "";
    public string creative_name = "";
    public double ua_cost;
    public string locale = "";

    /// <summary>Device and advertising IDs stay empty, because the game does not collect them.</summary>
    public void FillBaseData(long sessionId)
    {
        var core = OmbreluxCore.Instance;
        bundle = "vask";
        locale = Desktop.Locale;
        // Keeps the part before the first hyphen, so "en-US" gives "en". A locale without a hyphen
        // is used whole.
        lang = locale.Split('-')[0];
        app_version = ApplicationVersion.Text;
        build_number = ApplicationVersion.Text;
        device_cpu_arch = RuntimeInformation.OSArchitecture.ToString();
        os_version = RuntimeInformation.OSDescription;
        sdk_version = gamekit_version = SdkVersion;
        user_tag = RemoteConfig.GetTag();
        create_date = Utils.Timestamp();
        session_id = real_session_id = sessionId;
        real_time_since_start_up = (float)Time.Real;
        // Both install times come from the stored first open time, and are 0 if none has been
        // saved.
        first_install_time = install_time = Preferences.Get(OmbreluxConstants.FIRST_OPEN_TIME, 0L);
        // Gives text such as "03:00:00" or "-05:00:00", not a number of hours.
        timezone_offset = Time.LocalNow.Offset.ToString();
        user_id = ombrelux_id = core?.UserId ?? "";
        // Each fill asks the core for another order number, so fill an object once per request.
        order = core?.NextOrder() ?? 0;
        mirror_data = core?.OpenResponse.mirror_data ?? [];
    }
}
