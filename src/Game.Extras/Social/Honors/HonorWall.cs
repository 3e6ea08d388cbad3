/*
 * Reads the honors and grants one by id, with a single request per call. A null answer becomes an
 * empty list, and a refusal reaches onError as its message text, next to the transport's own
 * errors.
 */
namespace OmbreluxSocial;

public static class HonorWall
{
    public static void GetHonors(Action<List<Honor>>? onSuccess, Action<string>? onError) => SocialTransport.Post<List<Honor>>(
        SocialConst.HonorWallEp, new SocialBaseData(), honors => onSuccess?.Invoke(honors ?? []), onError, error => onError?.Invoke(error.Message));

    public static void GrantHonor(int honorId, Action? onSuccess, Action<string>? onError) => SocialTransport.Post<object>(
        SocialConst.HonorWallEp + "/grant", new HonorWallGrantRequest(honorId), _ => onSuccess?.Invoke(), onError, error => onError?.Invoke(error.Message));

    private sealed class HonorWallGrantRequest(int honorId) : SocialBaseData
    {
        public int id = honorId;
    }
}
